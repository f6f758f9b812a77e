import { defineColors } from '#/theme/theme';

/** A phase's `Text` colour is that of its disc, darker or lighter as far as it takes to be readable. */
export const colors = defineColors({
  both: { alarming: '#FF393A', arming: '#FFDB0F' },
  dark: {
    disarmedText: '#A6A8AE',
    armingText: '#FFDB0F',
    armedText: '#34E9C3',
    disarmed: '#676E6E',
    armed: '#34E9C3',
    modeGlyph: '#FFFFFF',
  },
  light: {
    disarmedText: '#60646E',
    armingText: '#856A00',
    armedText: '#1B7564',
    disarmed: '#D4D9D9',
    armed: '#4AB9A1',
    modeGlyph: '#666666',
  },
});
