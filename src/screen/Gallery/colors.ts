import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    heat: '#FE8B3A',
    heatPage: 'linear-gradient(180deg, #B44808, #8A4218)',
  },
});
