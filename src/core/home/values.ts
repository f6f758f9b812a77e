import type { FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import { emitMsg, notifySubscribers } from '../events/bus';
import { isRecent } from '../format/check';
import { offlineCache } from '../request/offlineCache';
import { text } from '../request/readers';
import { getHomeId, getLoginNumber, onHomeSwitch } from '../account/session';
import { useBusValue } from '../events/useBusValue';
import { choose, endWait, hear, shownIn, takeBack, tell, type Cell, type Choice } from './cell';
import { coalesced } from './saving';
import { isSecretFun } from './storable';

/** A device's values by function key. Immutable: a change replaces the object. */
export type FunValMap = Readonly<FunValues>;

/** Values by the keys that devices use. A device may have functions that our table lacks, so the keys are plain text. */
type Values = Readonly<Record<string, string>>;

const NONE: Values = Object.freeze({});
/** By device and function. */
const cells = new Map<string, Map<string, Cell>>();
/** What is shown of them, by device. */
const values = new Map<string, Values>();
let clock = 0;

/** A logical clock. Take a timestamp before a request, so that its response can't overwrite newer pushes and controls. */
export const nextTimestamp = () => ++clock;

/** The timestamp of cached data. It is older than all others, so cached data only fills gaps. */
export const CACHE_TIMESTAMP = -1;
/** Of all that is cached, the values with which the app was left are the newest. */
const LAST_RUN_TIMESTAMP = 0;

const valuesOf = (deviceId: string | undefined) => values.get(deviceId ?? '') ?? NONE;
export const getDeviceFunValMap = (deviceId: string | undefined): FunValMap => valuesOf(deviceId);
export const getCurFunVal = (deviceId: string | undefined, funNo: FunKey) => valuesOf(deviceId)[funNo] ?? '';

/** What the home has told last, also while something else is shown that the user has chosen. */
export const getToldValue = (deviceId: string, funNo: string) => cells.get(deviceId)?.get(funNo)?.told?.value ?? '';

const isCurrent = ({ told, choice }: Cell) => choice !== undefined || (told !== undefined && told.asOf > LAST_RUN_TIMESTAMP);

/** Whether the home has reported this value, or the user has chosen it, since the start. One from the offline cache may be out of date. */
export const isReported = (deviceId: string, funNo: FunKey) => isCurrent(cells.get(deviceId)?.get(funNo) ?? {});

export const useDeviceFunValMap = (deviceId: string | undefined) =>
  useBusValue([`device_fun_val_refresh_${deviceId}`], () => getDeviceFunValMap(deviceId));

function replace(deviceId: string, next: Values | undefined) {
  if (next) values.set(deviceId, next);
  else values.delete(deviceId);
  notifySubscribers(`device_fun_val_refresh_${deviceId}`);
  notifySubscribers('device_fun_vals_refresh');
}

/** Applies a rule to some cells of a device, and returns whether it now shows other values. It emits no event. */
function changeCells<Given>(deviceId: string, entries: Iterable<readonly [string, Given]>, rule: (cell: Cell, given: Given) => Cell) {
  const ofDevice = cells.get(deviceId) ?? new Map<string, Cell>();
  const old = valuesOf(deviceId);
  let next: Record<string, string> | undefined;
  for (const [funNo, given] of entries) {
    const before = ofDevice.get(funNo) ?? {};
    const cell = rule(before, given);
    if (cell === before) continue;
    const value = shownIn(cell);
    if (value === undefined) ofDevice.delete(funNo);
    else cells.set(deviceId, ofDevice.set(funNo, cell));
    if (cell.told?.value !== before.told?.value) cacheWriter.soon();
    if (value === old[funNo]) continue;
    next ??= { ...old };
    if (value === undefined) delete next[funNo];
    else next[funNo] = value;
  }
  if (next) replace(deviceId, next);
  return next !== undefined;
}

/** The number 25 doesn't replace a "25.0". */
const asText = (value: unknown, shown?: string) =>
  typeof value === 'number' && shown && Number(shown) === value ? shown : (text(value) ?? (value == null ? '' : JSON.stringify(value)));

type Entries = readonly (readonly [funNo: string, value: unknown])[];

/** Stores what the home has told, unless something newer is known. Returns whether the device now shows other values. It emits no event. */
export const storeValues = (deviceId: string, entries: Entries, asOf = nextTimestamp()) =>
  changeCells(deviceId, entries, (cell, value) => tell(cell, { value: asText(value, shownIn(cell)), asOf }, 'answered'));

/** The same for what a device has pushed by itself. */
export function storePushedValues(deviceId: string, entries: Entries) {
  const asOf = nextTimestamp();
  return changeCells(deviceId, entries, (cell, value) => hear(cell, { value: asText(value, shownIn(cell)), asOf }));
}

/**
 * Call it with what the home has answered, and store what it returns. The rest contradicts what the user has chosen less than `ms` ago, and a
 * slow device may not have obeyed yet. So that is only noted, for the case that the choice fails.
 */
export function withoutPending(deviceId: string, entries: Entries, { ms, asOf = nextTimestamp() }: { ms: number; asOf?: number }) {
  function isPending([funNo, value]: Entries[number]) {
    const choice = cells.get(deviceId)?.get(funNo)?.choice;
    return choice !== undefined && isRecent(choice.chosenAt, ms) && asText(value, choice.value) !== choice.value;
  }
  changeCells(deviceId, entries.filter(isPending), (cell, value) => tell(cell, { value: asText(value), asOf }, 'answered', true));
  return entries.filter((entry) => !isPending(entry));
}

/** Shows what the user has chosen. With `isEcho` no other value replaces it until the device has reported it, or until `endEchoWait`. */
export const storeChoice = (deviceId: string, funNo: string, choice: Omit<Choice, 'asOf'>) =>
  changeCells(deviceId, [[funNo, choice]], (cell) => choose(cell, { ...choice, asOf: nextTimestamp() }));

/** Stops waiting for echoes, unless the user has chosen anew since. */
export const endEchoWait = (deviceId: string, funNo: string, chosenAt = Infinity) =>
  changeCells(deviceId, [[funNo, chosenAt]], (cell) => (cell.choice && cell.choice.chosenAt <= chosenAt ? endWait(cell) : cell));

/**
 * Values that the home reports while the user's choice waits to be sent don't include it yet. So the choice stays meanwhile, and counts as
 * made when it leaves the queue. It may also show what isn't sent, such as the brightness at which a lamp will come on.
 */
export function markQueued({ deviceId, ts }: { deviceId: string; ts: number }, waits: boolean) {
  const asOf = waits ? Infinity : nextTimestamp();
  changeCells(deviceId, cells.get(deviceId) ?? [], (cell) =>
    cell.choice?.chosenAt === ts ? { ...cell, choice: { ...cell.choice, asOf } } : cell,
  );
}

export type ShownChoice = Choice & Pick<Cell, 'told'> & { funNo: string };

/** What the user has chosen on a device, as far as it is still shown. */
export const choicesOf = (deviceId: string): ShownChoice[] =>
  [...(cells.get(deviceId) ?? [])].flatMap(([funNo, { told, choice }]) => (choice ? [{ ...choice, funNo, told }] : []));

export const devicesWithChoices = () => [...cells.keys()].filter((deviceId) => choicesOf(deviceId).length > 0);

/** In place of the choices that have failed, shows again what the home has told last. It emits no event. */
export const revertValues = (deviceId: string, hasFailed: (choice: ShownChoice) => boolean) =>
  changeCells(
    deviceId,
    choicesOf(deviceId).flatMap((choice) => (hasFailed(choice) ? [[choice.funNo, undefined] as const] : [])),
    takeBack,
  );

export function announceValues(deviceId: string, change?: { takenBack: true }) {
  emitMsg(`device_fun_val_refresh_${deviceId}`, change);
  emitMsg('device_fun_vals_refresh', { deviceId });
}

export function dropValues(deviceId: string) {
  cells.delete(deviceId);
  replace(deviceId, undefined);
  cacheWriter.soon();
}

// What the home has told last is cached, so that the next start can render it before the service responds.

const LAST_VALUES = 'lastValues';
/** Longer values are lists and pictures, which no tile shows. */
const MAX_CACHED_LENGTH = 200;
/** Sensors report all day, and each time all values of the home are written. Leaving the app saves them at once. */
const SAVE_MS = 60_000;
let owner: { homeId: string; login: number } | undefined;

const cacheWriter = coalesced(() => {
  if (!owner?.homeId || owner.login !== getLoginNumber()) return;
  const toldBy = (ofDevice: Map<string, Cell>) =>
    [...ofDevice].flatMap(([funNo, { told }]) =>
      told && told.value.length <= MAX_CACHED_LENGTH && !isSecretFun(funNo, told.value) ? [[funNo, told.value]] : [],
    );
  offlineCache.set(
    owner.homeId,
    LAST_VALUES,
    Object.fromEntries([...cells].map(([deviceId, ofDevice]) => [deviceId, Object.fromEntries(toldBy(ofDevice))])),
  );
}, SAVE_MS);

export function loadLastValues() {
  owner = { homeId: getHomeId(), login: getLoginNumber() };
  const last = (offlineCache.get(owner.homeId, LAST_VALUES) ?? {}) as Record<string, Values>;
  for (const [deviceId, map] of Object.entries(last)) storeValues(deviceId, Object.entries(map), LAST_RUN_TIMESTAMP);
}

/** Call it after loading all values: a cached value that the service didn't confirm no longer exists. */
export function dropUnconfirmedValues() {
  for (const [deviceId, ofDevice] of cells) changeCells(deviceId, ofDevice, (cell) => (isCurrent(cell) ? cell : {}));
}

onHomeSwitch(() => {
  cacheWriter.flush();
  for (const deviceId of values.keys()) replace(deviceId, undefined);
  cells.clear();
  loadLastValues();
});
