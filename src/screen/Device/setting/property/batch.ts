// Copies properties of one device to others.
import type { DeviceProperty } from '#/service/device';
import type { DeviceRecord } from '#/service/records';

/** The copy to this device succeeded if no key failed. */
export type BatchSyncResult = { item: DeviceRecord; failedPropKeys: string[] };

type Write = (deviceId: string, property: DeviceProperty) => Promise<boolean>;

/** One write at a time, device after device. A failed key never stops the run. */
export async function runBatch(devices: readonly DeviceRecord[], properties: readonly DeviceProperty[], write: Write) {
  const results: BatchSyncResult[] = [];
  for (const item of devices) {
    const failedPropKeys: string[] = [];
    for (const property of properties) if (!(await write(item.uuid, property))) failedPropKeys.push(property.key);
    results.push({ item, failedPropKeys });
  }
  return results;
}

/** The newest result of each device, in the order of `ids`. */
export const mergeResults = (earlier: readonly BatchSyncResult[], fresh: readonly BatchSyncResult[], ids: readonly string[]) =>
  ids.flatMap((id) => [...fresh, ...earlier].find(({ item }) => item.uuid === id) ?? []);

/** "Select all" adds the shown devices, or takes them away when all are chosen. Those out of sight stay as they are. */
export const toggledAll = (chosen: readonly string[], shown: readonly string[]) =>
  shown.every((id) => chosen.includes(id)) ? chosen.filter((id) => !shown.includes(id)) : [...new Set([...chosen, ...shown])];
