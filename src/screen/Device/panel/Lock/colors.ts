import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: { locked: '#FFA632', unlocked: '#4AB9A1', lowCharge: '#FFA632', emptyCharge: '#FF2331' },
  dark: { lockButton: 'linear-gradient(180deg, #2E2E34, #393B41)', lockMark: '#6F727B' },
  light: { lockButton: 'linear-gradient(180deg, #E4E7ED, #D5D9E1)', lockMark: '#8E949F' },
});
