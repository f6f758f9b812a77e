// What the discovery list shows of a device, and what a tap on it does. `name` is always the advertised name.
import { advertisedState } from '#/core/bluetooth/names';
import { matches } from '#/core/format/matches';
import type { SnBleInfo } from '#/service/wireless';

/** The network states are "w1" in no network, "w2" in a network and "w3" in another home. An empty list restricts nothing. */
export type DiscoveryFilter = { netState: readonly string[]; category: readonly string[] };

export const addableOnly: DiscoveryFilter = { netState: ['w1'], category: [] };

const canJoin = (name: string, record: SnBleInfo) => record.canAccess || advertisedState(name) === 'unconfigured';

export function isListed(name: string, record: SnBleInfo, { netState, category }: DiscoveryFilter, search: string) {
  const isIn: Record<string, boolean | undefined> = { w1: canJoin(name, record), w2: record.needReset, w3: record.needPassCode };
  return (
    (netState.length === 0 || netState.some((state) => isIn[state])) &&
    (category.length === 0 || category.includes(record.wirelessCategoryId ?? '')) &&
    [record.name, record.uuid].some((text) => matches(text, search))
  );
}

export type PairingMethod = 'wifi' | 'reset' | 'thread' | 'none';

/** How a device can be added to the home. */
export function pairingMethodOf(name: string, record: SnBleInfo): PairingMethod {
  const state = advertisedState(name);
  if (record.isWifiConfig) return 'wifi';
  if (state === 'configured' || (!state && (record.needReset || record.needPassCode))) return 'reset';
  return canJoin(name, record) ? 'thread' : 'none';
}

export function buttonOf(name: string, record: SnBleInfo) {
  const state = advertisedState(name);
  if (state === 'configured' || (!state && record.needReset)) return '重置';
  return canJoin(name, record) ? 'add' : undefined;
}
