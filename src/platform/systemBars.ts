import { Platform, StatusBar } from 'react-native';

/** What the system draws around the app. Pages reach under the status bar, so here their colour shows by itself. */
export function paintSystemBars(scheme: 'dark' | 'light', _pageColor: string) {
  StatusBar.setBarStyle(scheme === 'dark' ? 'light-content' : 'dark-content');
  if (Platform.OS !== 'android') return;
  StatusBar.setBackgroundColor('transparent');
  StatusBar.setTranslucent(true);
}
