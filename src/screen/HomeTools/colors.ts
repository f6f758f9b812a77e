import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    presetLamp: '#FFDB0F',
    broadcastGlyph: '#666666',
  },
  dark: {
    addGlyph: '#444444',
    broadcastOn: '#DDDDDD',
    broadcastOff: '#333333',
    broadcastBox: '#333333',
    broadcastLine: '#444444',
    bin: '#333333',
    binGlyph: '#FFFFFF',
    armedBin: '#FFFFFF',
    armedBinGlyph: '#333333',
    releaseText: palette.dark.title,
  },
  light: {
    addGlyph: '#CCCCCC',
    broadcastOn: '#FFFFFF',
    broadcastOff: '#ECECEC',
    broadcastBox: '#FFFFFF',
    broadcastLine: '#EEEEEE',
    bin: '#ECECEC',
    binGlyph: '#999999',
    armedBin: '#666666',
    armedBinGlyph: '#FFFFFF',
    releaseText: '#FFFFFF',
  },
});
