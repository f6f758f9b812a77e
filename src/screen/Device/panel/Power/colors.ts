import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  dark: { switchBox: '#222222', switchKey: '#333333' },
  light: { switchBox: '#EEEEEE', switchKey: '#FFFFFF' },
});
