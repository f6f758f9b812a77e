import { createContext, use } from 'react';
import { useTheme } from '#/theme/theme';
import { colors } from './colors';

/** What a widget stands on. A `tinted` sheet has the page's colour, which is deep in both themes. */
export const SurfaceContext = createContext<'page' | 'sheet' | 'tinted'>('page');

/**
 * The colours of a widget's card and of what lies on it. The card decides, not the page: on a coloured page of the light theme a card is
 * still white.
 */
export function useSurface() {
  const { theme } = useTheme(colors);
  const surface = use(SurfaceContext);
  const tinted = surface === 'tinted';
  const { widgetText, widgetDisc, widgetKey } = tinted ? colors.dark : theme;
  return {
    inSheet: surface !== 'page',
    card: { page: theme.commonItemBg, sheet: theme.widgetCard, tinted: theme.tintedCard }[surface],
    title: tinted ? theme.tintedTitle : theme.widgetTitle,
    text: widgetText,
    faint: tinted ? theme.tintedFaint : theme.widgetFaint,
    disc: widgetDisc,
    key: widgetKey,
    track: { page: theme.sliderBgColor, sheet: theme.sliderBgColorNew, tinted: theme.backgroundInactiveNew }[surface],
    value: tinted ? theme.tintedFaint : theme.listTextRight,
    arrow: tinted ? theme.tintedFaint : theme.listTextRightIcon,
  };
}
