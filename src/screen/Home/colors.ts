import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    weatherText: '#FFFFFF',
    weatherTitle: '#DDDDDD',
    weatherHeader: '#CCCCCC',
    weatherSub: '#AAAAAA',
    weatherRule: '#999999',
    weatherCard: 'rgba(0, 0, 0, 0.3)',
    weatherPage: '#2B3A55',
    picturePill: 'rgba(0, 0, 0, 0.5)',
    previewLink: '#30BCA5',
  },
  dark: {
    homePage: '#121212',
    pressedHome: '#3F3F3F',
    commonTab: '#FFFFFF',
    weatherPill: 'rgba(255, 255, 255, 0.04)',
  },
  light: {
    homePage: palette.light.background,
    pressedHome: '#F5F5F5',
    commonTab: '#666666',
    weatherPill: 'rgba(255, 255, 255, 0.3)',
  },
});
