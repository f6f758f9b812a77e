import { useEffect, useState } from 'react';
import { onAppStateChange } from './appStateChange';

/** False while the app is in the background. */
export function useIsActive() {
  const [active, setActive] = useState(true);
  useEffect(() => onAppStateChange((state) => setActive(state === 'active')), []);
  return active;
}
