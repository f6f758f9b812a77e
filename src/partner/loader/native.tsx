import { closePanel, panelDeviceId } from '#/core/channel/panel';
import { onPanelBack } from '#/platform/back';
import { bridge, type Bridges } from '#/platform/bridges';

export type Loader = Bridges['BundleModule'];

/**
 * What a panel's script can `require`. It runs in the app's JavaScript: a React of its own would refuse the app's hooks, and a React Native of
 * its own would take the app's touches and events.
 */
const modules: Record<string, (() => unknown) | undefined> = {
  react: () => require('react'),
  'react/jsx-runtime': () => require('react/jsx-runtime'),
  'react-native': () => require('react-native'),
  '#/partner/sdk': () => require('../sdk'),
};

function requireForPanel(name: string) {
  const load = modules[name];
  if (!load) throw new Error(`The app has no "${name}" for a panel.`);
  return load();
}

Object.assign(globalThis, { require: requireForPanel });

// The phone's back key would otherwise turn the pages under the panel.
onPanelBack(() => {
  const isOpen = !!panelDeviceId();
  closePanel();
  return isOpen;
});

/** Undefined in a build without the native host. */
export const BundleModule = { getInstance: (): Loader | undefined => bridge('BundleModule') };

export const NativeModule: Bridges['NativeModule'] = bridge('NativeModule') ?? {};
