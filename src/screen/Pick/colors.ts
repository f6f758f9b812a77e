import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  dark: {
    leaveLabel: palette.dark.title,
    joinButton: '#212C29',
    leaveButton: '#333333',
    weekday: '#393B41',
  },
  light: {
    leaveLabel: palette.light.title,
    joinButton: '#EDF8F5',
    leaveButton: '#F5F5F5',
    weekday: '#F5F5F5',
  },
});
