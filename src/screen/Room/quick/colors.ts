import palette from '#/theme/palette.json';
import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  dark: {
    quickRow: '#222222',
    stepperBar: palette.dark.dragSortBgColor,
    chooserBar: '#3A3A3A',
    chooserCancel: palette.dark.title,
    chooserSheet: '#333333',
    swatchName: '#FFFFFF',
    nextColor: '#424242',
    settingColor: '#CCCCCC',
    indicatorBgColor: '#444444',
    indicatorInnerColor: '#666666',
  },
  light: {
    quickRow: '#FFFFFF',
    stepperBar: '#EEEEEE',
    chooserBar: '#EEEEEE',
    chooserCancel: palette.light.title,
    chooserSheet: '#E4E4E4',
    swatchName: '#666666',
    nextColor: '#CCCCCC',
    settingColor: '#666666',
    indicatorBgColor: '#EEEEEE',
    indicatorInnerColor: '#CCCCCC',
  },
});
