import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    airWave: '#FFFFFF',
    onlineDot: '#65D168',
    offlineDot: '#FF2331',
    backgroundBand: 'rgba(225, 225, 225, 0.05)',
  },
  dark: {
    sceneSheet: '#222222',
    sceneRim: '#333333',
    periodArrow: '#DDDDDD',
  },
  light: {
    sceneSheet: '#F5F5F5',
    sceneRim: '#DDDDDD',
    periodArrow: '#333333',
  },
});
