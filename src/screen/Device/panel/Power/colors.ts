import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { breakerOn: '#41ED43', valveOpen: '#33A2F6', valveClosed: '#686E6E' },
  dark: { switchBox: '#222222', switchKey: '#333333' },
  light: { switchBox: '#EEEEEE', switchKey: '#FFFFFF' },
});
