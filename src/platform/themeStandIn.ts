import { Appearance } from 'react-native';
import { setting, text } from '#/core/storage/setting';
import type { Bridges } from './bridges';
import { emitNativeEvent } from './nativeEvents';
import { paintSystem } from './systemBars';

// Keeping the chosen theme is the native host's work. Where there is none, it is done here.

const mode = setting('themeMode', text('3'));

export const isDarkNow = () => Number(mode.get() === '2' || (mode.get() !== '1' && Appearance.getColorScheme() === 'dark'));

const report = () => emitNativeEvent('modeChange', { isDark: isDarkNow() });

const dressSystem = () => paintSystem(mode.get() === '1' ? 'light' : mode.get() === '2' ? 'dark' : 'unspecified');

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
