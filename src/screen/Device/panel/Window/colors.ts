import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { restingMove: '#666666' },
  dark: { circleBgColor: '#1F1F1F', circleShadow: '0 0 0 transparent' },
  light: { circleBgColor: '#FFFFFF', circleShadow: '0 0 6px #D5D5D580' },
});
