import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    gas: '#FF3636',
    leak: '#55CBFF',
    smoke: '#0E96FF',
    person: '#36EAC4',
    contact: '#33A2F6',
    angle: '#3379F5',
    fall: '#FF631A',
    personInRegion: '#3BFFE3',
  },
  dark: { idleGlyph: '#979797', regionGrid: '#1F1F1F', region: '#444444', unusedRegion: '#333333' },
  light: { idleGlyph: '#D4D9D9', regionGrid: '#333333', region: '#FFFFFF', unusedRegion: '#F5F5F5' },
});
