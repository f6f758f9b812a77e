import { bridge, type Bridges } from '#/platform/bridges';
import type { LaunchData } from './launchData';

export type Loader = Omit<Bridges['BundleModule'], 'start'> & {
  start: (panelId: string, entry: string, file: string, launchData: LaunchData) => Promise<void>;
};

/** Undefined in a build without the native host. */
export const BundleModule = { getInstance: (): Loader | undefined => bridge('BundleModule') };

export const NativeModule: Bridges['NativeModule'] = bridge('NativeModule') ?? {};
