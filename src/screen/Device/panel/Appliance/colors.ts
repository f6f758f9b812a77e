import { defineColors, useTheme } from '#/theme/theme';
import type { Tint } from '../kit/PanelSheet';

export const colors = defineColors({
  both: { filter: '#28BFF5', warning: '#B4521F', picturePale: 'rgba(255, 255, 255, 0.75)' },
  dark: { caution: '#FFB650' },
  light: { caution: '#B4521F' },
});

const sheetTint: Tint = ['#226F89', '#17414F'];

/** The colour of sheets over a blue page. In the light theme they are white. */
export const useSheetTint = () => (useTheme().scheme === 'dark' ? sheetTint : undefined);
