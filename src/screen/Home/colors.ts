import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    weatherText: '#FFFFFF',
    weatherVeil: 'rgba(0, 0, 0, 0.1)',
    weatherHeader: '#CCCCCC',
    weatherSub: '#CCCCCC',
    weatherRule: '#999999',
    weatherCard: 'rgba(0, 0, 0, 0.3)',
    weatherPage: '#2B3A55',
    picturePill: 'rgba(0, 0, 0, 0.5)',
  },
  dark: {
    homePage: '#121212',
    pressedHome: '#3F3F3F',
    weatherPill: 'rgba(255, 255, 255, 0.04)',
  },
  light: {
    homePage: palette.light.background,
    pressedHome: '#F5F5F5',
    weatherPill: 'rgba(255, 255, 255, 0.3)',
  },
});
