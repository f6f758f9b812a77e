import { createContext, use, type ReactNode } from 'react';
import type { PictureName } from '#/img/picture';
import type { DeviceRecord } from '#/service/records';
import type { Background } from './GifConfig';

/** The record of the page's device, and what a panel may know of the page and ask of it. */
export type DeviceInfo = DeviceRecord & {
  /** A colour or a picture lies behind the panel, so its words are white. */
  hasBg?: boolean;
  /** The name of the page's background. */
  bgMode?: string;
  /** Top and foot of a sheet over that background, in the current theme. Without them sheets are plain. */
  sheetColors?: readonly [string, string];
  /** Of the link that opened a music host's page. */
  videoId?: string;
  /** Colours the page, or with neither makes it plain again. What changes under a finger goes into `Behind` instead. */
  changeBg?: (entry?: Background, picture?: PictureName) => void;
  /** A slider holds the tabs still by itself; this is for longer. */
  setSwipeEnabled?: (enabled: boolean) => void;
  toStatistics?: () => void;
  setTitleContent?: (content: ReactNode) => void;
};

/** Outside a device's page there is a device without functions, and writes to it are ignored. */
export const DeviceInfoContext = createContext<DeviceInfo>({ uuid: '' });

/** The device whose page this is. Panels and their widgets take no device as a property. */
export const usePageDevice = () => use(DeviceInfoContext);

/**
 * Whether what moves on the page while its device runs may move now. While the device is offline nobody knows whether it still runs: the
 * page keeps showing how it was, but stands still.
 */
export const useMayMove = () => usePageDevice().online !== false;
