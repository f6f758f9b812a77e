import { createContext, use, type ReactNode } from 'react';
import palette from '#/theme/palette.json';
import { useScheme } from '#/theme/scheme';

export const ThemeMode = { Dark: 'dark', Light: 'light' } as const;

const themes = {
  dark: { ...palette.dark, mode: ThemeMode.Dark, isDark: true },
  light: { ...palette.light, mode: ThemeMode.Light, isDark: false },
};

export type AppTheme = (typeof themes)[keyof typeof themes];

const ThemeContext = createContext<AppTheme | undefined>(undefined);

export const AppThemeProvider = ({ value, children }: { value: AppTheme; children: ReactNode }) => (
  <ThemeContext value={value}>{children}</ThemeContext>
);

/** The theme of the nearest provider, else the app's current one. */
export function useAppTheme() {
  const scheme = useScheme();
  return use(ThemeContext) ?? themes[scheme];
}
