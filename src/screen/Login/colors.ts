import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    pictureShade: 'rgba(0, 0, 0, 0.8)',
  },
});
