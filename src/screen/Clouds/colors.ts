import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { online: '#65D168', offline: '#E83939', signInPage: '#FFFFFF' },
  dark: { revokeButton: '#333333', link: '#4AB9A1' },
  light: { revokeButton: '#EEEEEE', link: '#1B7564' },
});
