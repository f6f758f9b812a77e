import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  // The drawn faces are light in both themes.
  both: {
    blankFace: 'linear-gradient(135deg, #EEF1F6, #BFC7D6)',
    faceText: '#3B4359',
    dialText: '#FFFFFF',
    onlineDot: '#65D168',
    offlineDot: '#F13E34',
  },
  dark: {
    keyGlyph: '#666666',
    quietButton: '#333333',
    quietButtonText: '#BBBBBB',
    btnBgColor: '#666666',
    btnActiveBgColor: '#00FFC8',
  },
  light: {
    keyGlyph: '#D8D8D8',
    quietButton: '#EEEEEE',
    quietButtonText: '#666666',
    btnBgColor: '#CCCCCC',
    btnActiveBgColor: '#4AB9A1',
  },
});
