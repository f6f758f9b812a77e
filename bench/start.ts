import { signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { measurePage } from './support/measurePage.mjs';

/** From a stored login and an empty cache until the tab bar shows. */
export default async function start(origin: string): Promise<Figures> {
  const { plain, phone } = await measurePage({
    url: `${origin}/phone/`,
    home: '[role=tablist]',
    first: (page) => signedIn(page, origin),
    chromium: chromiumPath(),
  });
  const { jsTransferredKB, requests, heapMB } = plain.median;
  return {
    'JavaScript until the tab bar': {
      measured: jsTransferredKB,
      unit: 'KB',
      most: 420,
      note: `${requests} requests, ${heapMB} MB of heap`,
    },
    'the tab bar shows; plain': { measured: plain.median.homeMs, unit: 'ms', most: 500 },
    'the tab bar shows; phone': { measured: phone.median.homeMs, unit: 'ms', most: 3000 },
  };
}
