/*
 * Holds the colours these panels add to the theme. The hint band fades in downwards, the arch
 * fades out, and the presence colour is shared by both schemes.
 */
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { occupied: '#FF3535' },
  dark: {
    hintBand: 'linear-gradient(180deg, rgba(35, 35, 38, 0), rgba(35, 35, 38, 1))',
    arch: 'linear-gradient(180deg, #18211F, rgba(24, 33, 31, 0))',
    chosenDiscInk: '#000000',
  },
  light: {
    hintBand: 'linear-gradient(180deg, rgba(245, 245, 245, 0), rgba(245, 245, 245, 1))',
    arch: 'linear-gradient(180deg, rgba(245, 245, 245, 1), rgba(245, 245, 245, 0))',
    chosenDiscInk: '#FFFFFF',
  },
});
