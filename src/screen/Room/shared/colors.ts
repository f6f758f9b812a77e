import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    picturePill: 'rgba(0, 0, 0, 0.5)',
    roomVeil: 'rgba(0, 0, 0, 0.2)',
    thumbnailVeil: 'rgba(0, 0, 0, 0.3)',
    nightVeil: 'linear-gradient(180deg, #1010104d 0%, #10101000 34%, #10101000 46%, #101010 100%)',
  },
  dark: {
    plainPill: '#333333',
    plainName: '#BBBBBB',
    plainButtonText: '#BBBBBB',
    foldRim: '#333333',
    addGlyph: '#FFFFFF',
    addText: palette.dark.title,
  },
  light: {
    plainPill: '#F5F5F5',
    plainName: '#333333',
    plainButtonText: '#666666',
    foldRim: '#DDDDDD',
    addGlyph: '#CCCCCC',
    addText: palette.light.title,
  },
});
