import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { alarming: '#FF393A', arming: '#FFDB0F' },
  dark: { disarmed: '#676E6E', armed: '#34E9C3', modeGlyph: '#FFFFFF', silence: 'linear-gradient(180deg, #2E2E34, #393B41)' },
  light: { disarmed: '#D4D9D9', armed: '#4AB9A1', modeGlyph: '#666666', silence: 'linear-gradient(180deg, #4AB9A1, #4AB9A1)' },
});
