import { bridge } from './bridges';
import { themeStandIn } from './themeStandIn';

/** Light, dark, or as the phone is. */
export type ThemeMode = '1' | '2' | '3';

/** A native host may share the login with its widgets and leave the theme to the app. */
function themeKeeper() {
  const login = bridge('LoginBridge');
  return login?.getThemeMode && login.saveThemeMode ? login : themeStandIn;
}

export const getThemeMode = () =>
  new Promise<ThemeMode>((resolve) => {
    themeKeeper().getThemeMode?.(
      (_, mode) => resolve(mode === '1' || mode === '2' ? mode : '3'),
      () => resolve('3'),
    );
  });

/** The native side answers with `modeChange`, on which the app is redrawn. */
export const saveThemeMode = (mode: ThemeMode) => themeKeeper().saveThemeMode?.(mode);
