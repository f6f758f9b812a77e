import { defineColors } from '#/theme/theme';

/** One palette for the pages of all music hosts. */
export const colors = defineColors({
  both: {
    onCover: '#FFFFFF',
    onCoverSub: '#DDDDDD',
    onCoverFill: 'rgba(255, 255, 255, 0.8)',
    onCoverRest: 'rgba(255, 255, 255, 0.2)',
    favourite: '#FF2331',
    chosenChip: 'rgba(74, 185, 161, 0.15)',
    onAir: '#EB1312',
    folderIcon: '#0096FF',
    songIcon: '#3DCF81',
    behindCover: '#232326',
    onlineDot: '#65D168',
    offlineDot: '#FF2331',
    valueColor: '#333333',
  },
  dark: {
    rightIconColor: '#666666',
    moreIconColor: '#999999',
    songLinearStart: 'rgba(16, 16, 16, 0)',
    songLinearEnd: 'rgba(16, 16, 16, 1)',
    playListBorder: '#444444',
    inputBgColor: '#2C2C2C',
    loginTipColor: '#FFFFFF',
    playingText: '#4AB9A1',
    progressRest: '#666666',
  },
  light: {
    rightIconColor: '#CCCCCC',
    moreIconColor: '#8E949F',
    songLinearStart: 'rgba(255, 255, 255, 0)',
    songLinearEnd: 'rgba(255, 255, 255, 1)',
    playListBorder: '#EEEEEE',
    inputBgColor: '#F5F5F5',
    loginTipColor: '#666666',
    playingText: '#1B7564',
    progressRest: 'rgba(102, 102, 102, 0.3)',
  },
});
