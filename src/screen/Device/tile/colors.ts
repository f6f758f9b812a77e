import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    cameraShade: 'linear-gradient(180deg, #00000073, #00000000 35%)',
    cameraDimmed: '#00000080',
    quietButton: '#666666',
    disabledScene: '#DDDDDD',
    stoppedScene: '#AAAAAA',
    unsyncedScene: '#EF4B4B',
    curtain: '#8565FB',
    warmHalo: '#FFA928',
    armed: '#2FEAC3',
    screenGlow: '#4096FF',
    alarming: '#FF3636',
    arming: '#FEDC08',
    lowBattery: '#FFA632',
    emptyBattery: '#FF2331',
    subRoleTint: '#33A2F61A',
    lockedVolume: '#888888',
  },
  dark: {
    battery: '#FFFFFF',
    moreDot: '#FFFFFF33',
    playerOff: '#3F4043',
  },
  light: {
    battery: '#666666',
    moreDot: '#00000033',
    playerOff: '#F0F0F0',
  },
});

/** Glyphs in these yellows get the `warmHalo`. */
export const yellows = ['#FFDB0F', '#FEDC08'];
