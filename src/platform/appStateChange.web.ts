import { AppState, type AppStateStatus } from 'react-native';
import { followPhone, phone } from './simulated/phone.web';

/** The app is in the background while its tab is hidden, and while the simulated phone says so. */
export function onAppStateChange(hear: (state: AppStateStatus) => void) {
  const listener = AppState.addEventListener('change', (state) => phone?.state.foreground !== false && hear(state));
  const unfollow = followPhone(['foreground'], ({ foreground }) => hear(foreground ? 'active' : 'background'));
  return () => {
    listener.remove();
    unfollow();
  };
}
