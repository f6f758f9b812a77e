import { useEffect } from 'react';
import type { RouteName } from './routeTypes';
import { loadScreen } from './screens';

/** After this time the screen has slid in and shows its content. */
const REST_MS = 1000;

/** Fetches the code of the screen to which this one leads nearly always. */
export function useNextScreen(name: RouteName) {
  useEffect(() => {
    // A failure is ignored here: the route tries again, and tells the user.
    const timer = setTimeout(() => void loadScreen(name).catch(() => {}), REST_MS);
    return () => clearTimeout(timer);
  }, [name]);
}
