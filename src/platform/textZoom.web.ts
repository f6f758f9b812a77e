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

/** A browser takes the height from the first font of the list, which is made for Latin letters. */
export const linesFitScript = false;
