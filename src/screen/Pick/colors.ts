import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    leaveLabel: '#999999',
    dangerTag: '#EF4B4B',
    warningTag: '#E6A23C',
  },
  dark: {
    joinButton: '#212C29',
    leaveButton: '#333333',
    weekday: '#3F4043',
  },
  light: {
    joinButton: '#EDF8F5',
    leaveButton: '#F5F5F5',
    weekday: '#F5F5F5',
  },
});
