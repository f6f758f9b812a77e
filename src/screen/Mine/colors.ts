import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    connected: '#65D168',
    disconnected: '#FF2331',
    homeTint: '#F3C33222',
    inviteTint: '#35AEE222',
    shareTint: '#25C8CF22',
    settingTint: '#FF727222',
  },
  dark: {
    actionCard: 'linear-gradient(180deg, #141D23, #181818)',
  },
  light: {
    actionCard: 'none',
  },
});
