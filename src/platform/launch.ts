import { createElement, type ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { followSystemTheme, isDarkNow } from './themeStandIn';

/** What the native host starts a window with. `isDark` is 0 or 1: a boolean counts as missing. */
export type LaunchProps = { isDark?: unknown; pageUrl?: string; pageName?: string; deviceId?: string; [more: string]: unknown };

export type Roots = Record<'Main' | 'DeviceConfigActivity', () => ComponentType<LaunchProps>>;

export function registerRoots(roots: Roots) {
  for (const [name, root] of Object.entries(roots)) AppRegistry.registerComponent(name, root);
  // A build without the native host starts the root of this name, and hands it nothing.
  AppRegistry.registerComponent('main', () => {
    followSystemTheme();
    const Main = roots.Main();
    const isDark = isDarkNow();
    return () => createElement(Main, { isDark });
  });
}
