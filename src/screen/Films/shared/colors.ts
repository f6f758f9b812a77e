import { defineColors } from '#/theme/theme';

/** What stands on a poster is the same in both themes. */
export const colors = defineColors({
  both: {
    posterShade: 'rgba(0, 0, 0, 0.5)',
    onPoster: '#FFFFFF',
    score: '#FF8A80',
    fullPart: '#E46B3B',
    vipPart: '#E4AD51',
    trailer: '#16C8DA',
    partShade: 'linear-gradient(180deg, rgba(0, 0, 0, 0), rgba(0, 0, 0, 0.3))',
  },
  dark: {},
  light: {},
});
