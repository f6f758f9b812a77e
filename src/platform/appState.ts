import { AppState } from 'react-native';

/** Calls `hear` each time the app comes back to the foreground, until the returned function is called. */
export function onForeground(hear: () => void) {
  const listener = AppState.addEventListener('change', (state) => state === 'active' && hear());
  return () => listener.remove();
}
