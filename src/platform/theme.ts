import { bridge } from './bridges';

/** Light, dark, or as the phone is. */
export type ThemeMode = '1' | '2' | '3';

export const getThemeMode = () =>
  new Promise<ThemeMode>((resolve) => {
    const login = bridge('LoginBridge');
    if (!login?.getThemeMode) return resolve('3');
    login.getThemeMode(
      (_, mode) => resolve(mode === '1' || mode === '2' ? mode : '3'),
      () => resolve('3'),
    );
  });

/** The native side answers with `modeChange`, on which the app is redrawn. */
export const saveThemeMode = (mode: ThemeMode) => bridge('LoginBridge')?.saveThemeMode?.(mode);
