import { AppState, type AppStateStatus } from 'react-native';

/** Calls `hear` when the app enters or leaves the foreground, until the returned function is called. */
export function onAppStateChange(hear: (state: AppStateStatus) => void) {
  const listener = AppState.addEventListener('change', hear);
  return () => listener.remove();
}
