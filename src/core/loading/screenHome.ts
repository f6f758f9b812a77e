import { createContext, use } from 'react';
import { useHomeId } from '../account/session';

/** Undefined for a tab, which shows the current home, whichever that is. */
export const ScreenHome = createContext<string | undefined>(undefined);

/** The home in which this screen was opened. A screen that closes because the home has changed keeps it while it slides away. */
export function useScreenHome() {
  const current = useHomeId();
  return use(ScreenHome) ?? current;
}
