import { AppState, type AppStateStatus } from 'react-native';

/** Calls `callback` when the app enters or leaves the foreground, until the returned function is called. */
export function onAppStateChange(callback: (state: AppStateStatus) => void) {
  const listener = AppState.addEventListener('change', callback);
  return () => listener.remove();
}
