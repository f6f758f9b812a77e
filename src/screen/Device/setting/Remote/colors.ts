import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { notLearned: '#FA7C20' } });
