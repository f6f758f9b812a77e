import { Appearance } from 'react-native';
import { setting, text } from '#/core/storage/setting';
import type { Bridges } from './bridges';
import { emitNativeEvent } from './nativeEvents';

// Keeping the chosen theme is the native host's work. Where there is none, it is done here.

const mode = setting('themeMode', text('3'));

export const isDarkNow = () => Number(mode.get() === '2' || (mode.get() !== '1' && Appearance.getColorScheme() === 'dark'));

const report = () => emitNativeEvent('modeChange', { isDark: isDarkNow() });

export const followSystemTheme = () => void Appearance.addChangeListener(report);

export const themeStandIn: Bridges['LoginBridge'] = {
  getThemeMode: (answer) => answer(null, mode.get()),
  saveThemeMode(next) {
    mode.set(next);
    report();
  },
};
