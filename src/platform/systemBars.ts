import { requireNativeModule } from 'expo';
import { Appearance, Platform, StatusBar } from 'react-native';

/** Pages reach under the status bar, so their colour shows there by itself. */
export const paintStatusBar = (scheme: 'dark' | 'light', _pageColor: string) =>
  StatusBar.setBarStyle(scheme === 'dark' ? 'light-content' : 'dark-content');

type Buttons = { setStyle: (signs: 'dark' | 'light') => Promise<void> };

/**
 * Android draws a strip behind its three buttons, which would keep the theme that the phone had when the window was made. Not by the
 * library's own function: that leaves out what it has set before, also in a new window.
 */
export function paintWindow(scheme: 'dark' | 'light', _pageColor: string) {
  if (Platform.OS !== 'android') return;
  requireNativeModule<Buttons>('ExpoNavigationBar')
    .setStyle(scheme === 'dark' ? 'light' : 'dark')
    // While there is no window. The next one asks again.
    .catch(() => {});
}

/** Gives the keyboard, the menus and the questions of the system a theme in this app. */
export const paintSystem = (theme: 'dark' | 'light' | 'unspecified') => Appearance.setColorScheme(theme);
