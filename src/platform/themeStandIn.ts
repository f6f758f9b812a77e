import { Appearance } from 'react-native';
import { setting, text } from '#/core/storage/setting';
import type { Bridges } from './bridges';
import { emitNativeEvent } from './nativeEvents';
import { paintSystem } from './systemBars';

// Keeping the chosen theme is the native host's work. Where there is none, it is done here.

const mode = setting('themeMode', text('3'));

/** Any other mode follows the phone. */
const schemes: Partial<Record<string, 'light' | 'dark'>> = { 1: 'light', 2: 'dark' };
const chosenScheme = () => schemes[mode.get()];

export const isDarkNow = () => Number((chosenScheme() ?? Appearance.getColorScheme()) === 'dark');

const report = () => emitNativeEvent('modeChange', { isDark: isDarkNow() });

const dressSystem = () => paintSystem(chosenScheme() ?? 'unspecified');

export function followSystemTheme() {
  Appearance.addChangeListener(report);
  dressSystem();
}

export const themeStandIn: Bridges['LoginBridge'] = {
  getThemeMode: (answer) => answer(null, mode.get()),
  saveThemeMode(next) {
    mode.set(next);
    dressSystem();
    report();
  },
};
