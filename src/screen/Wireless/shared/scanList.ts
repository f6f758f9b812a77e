import { isSameDevice } from '#/core/bluetooth/names';

/** `name` is the advertised name. */
export type ScanEntry = { name: string; rssi?: number };

/** A known name changes nothing. A device that advertises a new name loses its old entry and comes last. */
export const withScanResult = (entries: readonly ScanEntry[], seen: ScanEntry) =>
  entries.some(({ name }) => name === seen.name) ? entries : [...entries.filter(({ name }) => !isSameDevice(name, seen.name)), seen];

export const withSignals = <T extends ScanEntry>(entries: readonly T[], signals: ReadonlyMap<string, number>) =>
  entries.map((entry) => {
    const rssi = signals.get(entry.name) ?? entry.rssi;
    return rssi === entry.rssi ? entry : { ...entry, rssi };
  });
