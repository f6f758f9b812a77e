import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { schedule: '#4AC9B4' },
  dark: { unassigned: '#49BFA7' },
  light: { unassigned: '#1B7564' },
});
