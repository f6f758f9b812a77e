import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { editKey: '#E1883C' } });
