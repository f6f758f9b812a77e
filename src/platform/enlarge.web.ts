import { useWindow } from './window';

const LIMIT = 1.3;

/**
 * How far the browser enlarges the page. The layout fills the window at every zoom, so that texts alone must grow, as by a phone's setting.
 * In steps of a tenth, because the window's frame counts as well. The smaller ratio, because developer tools take one side of the window.
 * A page inside another one can't know.
 */
export function useTextZoom() {
  const { width, height } = useWindow();
  const zoom = parent === window ? Math.min(outerWidth / width, outerHeight / height) : 1;
  return Math.min(LIMIT, Math.max(1, Math.round(10 * zoom) / 10));
}

type Style = { fontSize?: number; lineHeight?: number };

function grown<Part extends Style>(style: Part, zoom: number, largest: number): Part {
  const { fontSize, lineHeight } = style;
  if (typeof fontSize !== 'number' || fontSize >= largest) return style;
  return { ...style, fontSize: fontSize * zoom, ...(typeof lineHeight === 'number' && { lineHeight: lineHeight * zoom }) };
}

/** Large numbers stay as they are. */
export function enlarge<Styles extends object>(styles: Styles, zoom: number, largest: number) {
  if (zoom === 1) return styles;
  return Object.fromEntries(Object.entries(styles).map(([name, style]) => [name, grown(style as Style, zoom, largest)])) as Styles;
}
