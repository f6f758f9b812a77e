import { useEffect } from 'react';
import { usePageDevice } from '../../page/context';
import type { Background } from '../../page/GifConfig';

/**
 * Colours the page with an entry of `GifConfig`, whose animation plays only while the device is `on`.
 * `ownFilm`: the panel draws the animation itself, because it must line up with a picture.
 */
export function usePageBackground(entry: Background | undefined, on: boolean, { ownFilm = false } = {}) {
  const { changeBg } = usePageDevice();
  useEffect(() => {
    if (entry) changeBg?.({ ...entry, gif: on && !ownFilm ? entry.gif : undefined, running: on });
  }, [changeBg, entry, on, ownFilm]);
}
