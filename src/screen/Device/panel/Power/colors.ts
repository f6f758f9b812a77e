import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  dark: { switchBox: '#222222', switchButton: '#333333' },
  light: { switchBox: '#EEEEEE', switchButton: '#FFFFFF' },
});
