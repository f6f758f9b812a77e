import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    headerButton: 'linear-gradient(90deg, #49E2CA, #55A7E9)',
  },
});
