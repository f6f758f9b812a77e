import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    ambientOrange: '#FFA900',
    ambientGreen: '#3CFF00',
    ambientBlue: '#0079FF',
    ambientPurple: '#7300FF',
    ambientPink: '#FF00FF',
    hueThumbShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    warmToCold: 'linear-gradient(90deg, #FFA958, #FFD4AA, #FFF7FA)',
    stripThumbShadow: '0 0 4px rgba(0, 0, 0, 0.3), inset 0 0 3px rgba(0, 0, 0, 0.25)',
  },
  dark: {
    litGlyph: '#FFFFFF',
    barInfoText: '#F2F2F2',
    barInfo: '#2A2A2A',
    effectSheet: '#333333',
    presetTile: '#2A2A2A',
  },
  light: {
    litGlyph: '#666666',
    barInfoText: '#333333',
    barInfo: '#E8E8ED',
    effectSheet: '#FFFFFF',
    presetTile: palette.light.cardBackground,
  },
});
