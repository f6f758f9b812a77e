// What the option sheets of climate devices offer.
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import type { Choice } from './climateModes';
import { entryOf, type Entry } from './climateTables';
import { checkHasFunValidVal, getDeviceFunConfig, getDeviceFunValidValsArray } from './funs';

type Device = Partial<DeviceRecord>;
export type Translate = (key: TextKey, values?: { value1: string }) => string;

/** A device marks a value that it only reports, and can't be set to, with this word in its name. */
export const READ_ONLY_MARK = '只读';

/** The entries of a table that the device offers, in the table's order. */
export const offeredChoices = <Row extends Choice>(device: Device, funNo: FunKey, table: Record<string, Row>) =>
  Object.values(table).filter(({ val }) => checkHasFunValidVal(device, funNo, val));

/** The entries of a table that the device offers, in the device's order. */
export const offeredEntries = (device: Device, funNo: FunKey, table: readonly Entry[]) =>
  (getDeviceFunConfig(device, funNo)?.validVals ?? []).flatMap((value) => entryOf(table, String(value)) ?? []);

export const asOptions = (entries: readonly (Entry | Choice)[], t: Translate) =>
  entries.map((entry) => ({ value: 'val' in entry ? entry.val : entry.value, icon: entry.icon, label: t(entry.text) }));

/** The valid values that the device has a name for. */
export const namedOptions = (device: Device, funNo: FunKey) =>
  getDeviceFunValidValsArray(device, funNo).map(({ name, value }) => ({ value, label: name }));

/** Every value that the device has a name for, valid or not. */
export const allNamedOptions = (device: Device, funNo: FunKey) =>
  Object.entries(device.mapFunValShowNames?.[funNo] ?? {}).map(([value, label]) => ({ value, label }));
