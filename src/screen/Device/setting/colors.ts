import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { usualIcon: '#FFDB0F' } });
