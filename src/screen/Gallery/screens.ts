import type { screens as inBrowser } from './screens.web';

/** Phones carry no gallery. */
export const screens = {} as typeof inBrowser;
