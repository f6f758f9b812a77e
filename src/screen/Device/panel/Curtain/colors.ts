import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    daylight: '#FFB06B',
    angleTrack: '#666666',
    layerCard: '#10243C40',
    daySheet: 'linear-gradient(180deg, #C2C2C2, #EEEEEE)',
    dayBar: 'linear-gradient(180deg, #D5D5D5 1%, #EBEBEB 49%, #6B6B6B 97%)',
    nightSheet: 'linear-gradient(180deg, #465972, #7E8790)',
    nightBar: 'linear-gradient(180deg, #798391 1%, #A3A9B1 48%, #4F565C 97%)',
  },
  dark: {
    stepKey: 'rgba(255, 255, 255, 0.1)',
    curtainCard: '#222222',
    curtainDisc: '#333333',
    groupInk: '#AAAAAA',
    doubleInk: '#BBBBBB',
    currentDisc: '#333333',
  },
  light: {
    stepKey: 'rgba(255, 255, 255, 0.05)',
    curtainCard: '#FFFFFF',
    curtainDisc: '#F4F4F4',
    groupInk: '#999999',
    doubleInk: '#666666',
    currentDisc: '#EEEEEE',
  },
});
