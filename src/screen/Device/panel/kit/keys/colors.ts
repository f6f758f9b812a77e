import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { television: '#0096FF', colorKeyText: '#FFFFFF', switchedOn: '#FF3636' },
  dark: {
    ring: '#181818',
    pressedRing: '#2B2B2B',
    centreKey: '#222222',
    keyGlyph: '#FFFFFF',
    wordKey: '#232323',
    wordKeyEdge: '#444444',
    wave: '#000000',
    dots: 'rgba(255, 255, 255, 0.3)',
    shownDot: '#FFFFFF',
    otherDot: '#999999',
  },
  light: {
    ring: '#EEEEEE',
    pressedRing: '#CCCCCC',
    centreKey: '#FFFFFF',
    keyGlyph: '#666666',
    wordKey: '#F5F5F5',
    wordKeyEdge: '#999999',
    wave: '#DDDDDD',
    dots: 'rgba(0, 0, 0, 0.3)',
    shownDot: '#FFFFFF',
    otherDot: 'rgba(255, 255, 255, 0.5)',
  },
});
