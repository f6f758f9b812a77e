import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { editButton: '#E1883C' } });
