import { useEffect, useEffectEvent, useRef } from 'react';
import { onAppStateChange } from '#/platform/appStateChange';

/** Called with true when a key has been held for half a second, and once with false when that ends. */
export type Hold<Key> = (key: Key, held: boolean) => void;

/**
 * Gives a key's press handlers. Every long press that began ends with a release, also when the system takes the touch away,
 * the key disappears or the app leaves the foreground: otherwise a player would wind on without end.
 */
export function useHold<Key>(hold: Hold<Key> | undefined) {
  const held = useRef<{ key: Key }>(undefined);
  const release = useEffectEvent(() => {
    const ended = held.current;
    held.current = undefined;
    if (ended) hold?.(ended.key, false);
  });
  useEffect(() => onAppStateChange((state) => state !== 'active' && release()), []);
  useEffect(() => () => release(), []);

  return (key: Key) =>
    hold && {
      delayLongPress: 500,
      onLongPress: () => {
        held.current = { key };
        hold(key, true);
      },
      onPressOut: () => {
        const ended = held.current;
        held.current = undefined;
        if (ended) hold(ended.key, false);
      },
    };
}
