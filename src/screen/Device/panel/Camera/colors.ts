import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    turn: '#64CC7E',
    talk: '#76CCFF',
    screenshot: '#FF9A5E',
    record: '#FF3B3B',
    openDoor: '#EAD65B',
  },
  dark: {
    callerView: '#393939',
  },
  light: {
    callerView: '#DBDBDB',
  },
});
