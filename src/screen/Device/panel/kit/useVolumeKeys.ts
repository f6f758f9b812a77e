import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getLayers, isBlocking } from '#/common/overlay/show';
import { isRecent } from '#/core/format/check';
import { useIsActive } from '#/platform/useIsActive';
import { onVolumeKey } from '#/platform/volumeKeys';

/** A held key repeats faster than a device can follow. */
const KEY_PAUSE = 80;

/** Takes the phone's volume keys while the screen is in front and asks nothing. `VolumeSheet` has them already. */
export function useVolumeKeys(onKey: (direction: 1 | -1) => void) {
  const isFocused = useIsFocused();
  const isActive = useIsActive();
  const inFront = isFocused && isActive;
  const lastKeyAt = useRef(0);
  const press = useEffectEvent((direction: 1 | -1) => {
    const asks = getLayers().some((layer) => (layer.slot === 'picker' || layer.slot === 'dialog') && isBlocking(layer));
    if (asks || isRecent(lastKeyAt.current, KEY_PAUSE)) return;
    lastKeyAt.current = Date.now();
    onKey(direction);
  });
  useEffect(() => (inFront ? onVolumeKey((direction) => press(direction)) : undefined), [inFront]);
}
