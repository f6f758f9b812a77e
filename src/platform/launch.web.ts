import { AppRegistry } from 'react-native';
import { startAddress } from './address';
import type { Roots } from './launch';
import { followSystemTheme, isDarkNow } from './themeStandIn';

/** The address chooses the root: `/phone/DeviceConfigActivity?deviceId=7` is the second window with these launch properties, `/phone/Main?pageUrl=` the first. */
export function registerRoots(roots: Roots) {
  for (const [name, root] of Object.entries(roots)) AppRegistry.registerComponent(name, root);
  followSystemTheme();
  const root = startAddress && Object.hasOwn(roots, startAddress.name) ? startAddress : undefined;
  AppRegistry.runApplication(root?.name ?? 'Main', {
    rootTag: document.getElementById('root'),
    initialProps: { ...root?.params, isDark: isDarkNow() },
  });
}
