import { digestAt } from '../../outside/panels';
import type { Behaviour } from '../facility';

/** It only reports what a download would have brought. The page then opens the sample panel. */
export const panelLoader = {
  start: (): Behaviour => ({
    bridges: {
      BundleModule: {
        download: { args: 'panelId url', run: async (panelId, url) => ({ url, sha256: digestAt(url), file: `${panelId}.bundle` }) },
        start: { args: 'panelId entry file' },
      },
    },
  }),
};
