import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { qrPlate: '#FFFFFF' },
  dark: { lapsedBadge: 'rgba(255, 255, 255, 0.08)' },
  light: { lapsedBadge: '#EEEEEE' },
});
