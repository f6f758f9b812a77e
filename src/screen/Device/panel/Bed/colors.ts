import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { restingGlyph: '#999999' },
  dark: { restingDisc: '#333333' },
  light: { restingDisc: '#F4F4F4' },
});
