import { Platform, StatusBar } from 'react-native';

/** Pages reach under the status bar, so their colour shows there by itself. */
export function paintStatusBar(scheme: 'dark' | 'light', _pageColor: string) {
  StatusBar.setBarStyle(scheme === 'dark' ? 'light-content' : 'dark-content');
  if (Platform.OS !== 'android') return;
  StatusBar.setBackgroundColor('transparent');
  StatusBar.setTranslucent(true);
}

/** A phone draws nothing around the app. */
export function paintWindow(_scheme: 'dark' | 'light', _pageColor: string) {}
