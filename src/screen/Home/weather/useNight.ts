import { useSyncExternalStore } from 'react';
import { subscribe } from '#/core/events/bus';
import { checkIsNight } from '#/core/format/time';
import { onForeground } from '#/platform/appState';

function followSun(wake: () => void) {
  const clock = setInterval(wake, 60_000);
  const ends = [() => clearInterval(clock), onForeground(wake), subscribe(['main_page_refresh'], wake)];
  return () => ends.forEach((end) => end());
}

/** Night also falls while the app lies open. */
export const useNight = () => useSyncExternalStore(followSun, checkIsNight);
