import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { fallingAsleep: '#FF2330', lightSleep: '#FFDB0F', deepSleep: '#FD9723', wakingUp: '#A3DD47' },
  dark: { chosenPhase: '#4AB9A1' },
  light: { chosenPhase: '#1B7564' },
});
