import { AppState, type AppStateStatus } from 'react-native';
import { followPhone, phone } from './simulated/phone.web';

/** The app is in the background while its tab is hidden, and while the simulated phone says so. */
export function onAppStateChange(callback: (state: AppStateStatus) => void) {
  const listener = AppState.addEventListener('change', (state) => phone?.state.foreground !== false && callback(state));
  const unfollow = followPhone(['foreground'], ({ foreground }) => callback(foreground ? 'active' : 'background'));
  return () => {
    listener.remove();
    unfollow();
  };
}
