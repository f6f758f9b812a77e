import { destinationOf } from '#/device/opening';
import { pageOf } from '#/device/page';
import { loadScreen } from '#/navigation/screens';
import type { DeviceRecord } from '#/service/records';
import { PanelRegistry } from '../panel/registry';

/** Fetches the code of a device's page and of its panel side by side. A failure is told by the page, which tries again. */
export async function fetchPage(device: DeviceRecord) {
  const { panel } = pageOf(device);
  await Promise.allSettled([loadScreen('DeviceDetail'), panel && PanelRegistry[panel].fetchCode()]);
}

/** One after another, so that whatever the user opens meanwhile waits for one of them at most. */
export async function fetchPagesAhead(devices: readonly DeviceRecord[], isWanted: () => boolean) {
  for (const device of devices) if (isWanted() && destinationOf(device, 'tile') === 'DeviceDetail') await fetchPage(device);
}
