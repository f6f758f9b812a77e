import { useEffect } from 'react';
import { usePageDevice } from '../../page/context';
import type { Background } from '../../page/GifConfig';

/**
 * Colours the page with an entry of `GifConfig`, whose animation plays only while the device is `on`.
 * `ownAnimation`: the panel draws the animation itself, because it must line up with a picture.
 */
export function usePageBackground(entry: Background | undefined, on: boolean, { ownAnimation = false } = {}) {
  const { changeBg } = usePageDevice();
  useEffect(() => {
    if (entry) changeBg?.({ ...entry, gif: on && !ownAnimation ? entry.gif : undefined, running: on });
  }, [changeBg, entry, on, ownAnimation]);
}
