import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    airWave: '#FFFFFF',
    onlineDot: '#65D168',
    offlineDot: '#FF2331',
    backgroundBand: 'rgba(225, 225, 225, 0.05)',
  },
  dark: {
    timeline: '#444444',
    timelineText: palette.dark.text6,
    sceneSheet: '#222222',
    sceneRim: '#333333',
    periodArrow: '#DDDDDD',
  },
  light: {
    timeline: '#E4E4E4E6',
    timelineText: palette.light.text9,
    sceneSheet: '#F5F5F5',
    sceneRim: '#DDDDDD',
    periodArrow: '#333333',
  },
});
