import { createContext, use } from 'react';
import { useLook } from '#/theme/theme';

/** What a widget stands on. A `tinted` sheet has the page's colour, which is deep in both themes. */
export const SurfaceContext = createContext<'page' | 'sheet' | 'tinted'>('page');

const dark = {
  card: '#333333',
  title: '#DDDDDD',
  text: '#FFFFFF',
  faint: '#CCCCCC',
  disc: 'rgba(255, 255, 255, 0.1)',
  key: 'rgba(255, 255, 255, 0.07)',
};
const light = { card: '#FFFFFF', title: '#333333', text: '#333333', faint: '#999999', disc: '#EEEEEE', key: '#F8F8F8' };
const tinted = { ...dark, card: 'rgba(255, 255, 255, 0.1)', title: '#FFFFFF', faint: '#DDDDDD' };

/** The colours of a widget's card and of what lies on it. They go by the card, for one on a coloured page is still white by day. */
export function useSurface() {
  const { scheme, theme } = useLook();
  const surface = use(SurfaceContext);
  const colors = surface === 'tinted' ? tinted : { dark, light }[scheme];
  return {
    ...colors,
    inSheet: surface !== 'page',
    card: surface === 'page' ? theme.commonItemBg : colors.card,
    track: { page: theme.sliderBgColor, sheet: theme.sliderBgColorNew, tinted: theme.backgroundInactiveNew }[surface],
    value: surface === 'tinted' ? colors.faint : theme.listTextRight,
    arrow: surface === 'tinted' ? colors.faint : theme.listTextRightIcon,
  };
}
