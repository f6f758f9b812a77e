import { onAppStateChange } from './appStateChange';

/** Calls `callback` each time the app comes back to the foreground, with how long it was away, until the returned function is called. */
export function onForeground(callback: (restedMs: number) => void) {
  let leftAt: number | undefined;
  return onAppStateChange((state) => {
    if (state !== 'active') {
      leftAt ??= Date.now();
      return;
    }
    const restedMs = leftAt === undefined ? 0 : Date.now() - leftAt;
    leftAt = undefined;
    callback(restedMs);
  });
}

/** The same for when it leaves the screen, after which it may be ended without a word. */
export const onBackground = (callback: () => void) => onAppStateChange((state) => state === 'background' && callback());
