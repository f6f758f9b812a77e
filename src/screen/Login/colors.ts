import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    agreementLink: '#1C90E3',
    pictureShade: 'rgba(0, 0, 0, 0.8)',
  },
});
