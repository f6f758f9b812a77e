import type { FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import { emitMsg, notifySubscribers } from '../events/bus';
import { isRecent } from '../format/check';
import { offlineCache } from '../request/offlineCache';
import { text } from '../request/readers';
import { getHomeId, getLoginNumber, onHomeSwitch } from '../account/session';
import { useBusValue } from '../events/useBusValue';
import { coalesced } from './saving';
import { isSecretFun } from './storable';

/** A device's values by function key. Immutable: a change replaces the object. */
export type FunValMap = Readonly<FunValues>;

/** Values by the keys that devices use. A device may have functions that our table lacks, so the keys are plain text. */
type Values = Readonly<Record<string, string>>;

const NONE: Values = Object.freeze({});
const values = new Map<string, Values>();

/** The logical timestamp of each value. A value without one was restored from the offline cache. */
const timestamps = new Map<string, Map<string, number>>();
let clock = 0;

type Reported = {
  value: string | undefined;
  asOf: number | undefined;
  /** When the user last chose the optimistic value. */
  chosenAt: number;
  /** The home has told this value since. */
  confirmed?: true;
};

/** By device and function: the last reported value, for as long as an optimistic value is shown in its place. */
const overridden = new Map<string, Map<string, Reported>>();

/** A logical clock. Take a timestamp before a request, so that its response can't overwrite newer pushes and controls. */
export const nextTimestamp = () => ++clock;

/** The timestamp of cached data. It is older than all others, so cached data only fills gaps. */
export const CACHE_TIMESTAMP = -1;

const valuesOf = (deviceId: string | undefined) => values.get(deviceId ?? '') ?? NONE;
export const getDeviceFunValMap = (deviceId: string | undefined): FunValMap => valuesOf(deviceId);
export const getCurFunVal = (deviceId: string | undefined, funNo: FunKey) => valuesOf(deviceId)[funNo] ?? '';

/** Whether the home has reported this value since the start. One from the offline cache may be out of date. */
export const isReported = (deviceId: string, funNo: FunKey) => timestamps.get(deviceId)?.has(funNo) ?? false;

export const useDeviceFunValMap = (deviceId: string | undefined) =>
  useBusValue([`device_fun_val_refresh_${deviceId}`], () => getDeviceFunValMap(deviceId));

const asText = (value: unknown) => text(value) ?? (value == null ? '' : JSON.stringify(value));

const isEqual = (stored: string | undefined, value: unknown) =>
  stored === asText(value) || (typeof value === 'number' && !!stored && Number(stored) === value);

function replace(deviceId: string, next: Values | undefined) {
  if (next) values.set(deviceId, next);
  else values.delete(deviceId);
  notifySubscribers(`device_fun_val_refresh_${deviceId}`);
  notifySubscribers('device_fun_vals_refresh');
}

/** Another value is shown. If that is only optimistic, a refusal now returns to this one. */
function noteReported(deviceId: string, funNo: string, value: unknown, asOf: number) {
  const reported = overridden.get(deviceId)?.get(funNo);
  if (reported && (reported.asOf ?? 0) <= asOf) Object.assign(reported, { value: asText(value), asOf, confirmed: true });
}

/** Stores values unless newer ones are known, and returns whether any changed. It emits no event. */
export function storeValues(deviceId: string, entries: Iterable<readonly [string, unknown]>, asOf = nextTimestamp()) {
  const old = valuesOf(deviceId);
  const known = timestamps.get(deviceId) ?? new Map<string, number>();
  timestamps.set(deviceId, known);
  let next: Record<string, string> | undefined;
  for (const [funNo, value] of entries) {
    const toldAt = overridden.get(deviceId)?.get(funNo)?.asOf ?? 0;
    if (funNo in old && Math.max(known.get(funNo) ?? 0, toldAt) > asOf) {
      noteReported(deviceId, funNo, value, asOf);
      continue;
    }
    if (overridden.get(deviceId)?.delete(funNo)) cacheWriter.soon();
    if (asOf !== CACHE_TIMESTAMP) known.set(funNo, asOf);
    if (!isEqual(old[funNo], value)) (next ??= { ...old })[funNo] = asText(value);
  }
  if (!next) return false;
  replace(deviceId, next);
  cacheWriter.soon();
  return true;
}

/** Shows a value that the home hasn't reported yet, and keeps the reported one for `revertValues`. */
export function storeOptimisticValue(deviceId: string, funNo: string, value: string, chosenAt: number) {
  const ofDevice = overridden.get(deviceId) ?? new Map<string, Reported>();
  const reported = ofDevice.get(funNo) ?? { value: valuesOf(deviceId)[funNo], asOf: timestamps.get(deviceId)?.get(funNo) };
  // An earlier choice that still waits to be sent gives way.
  timestamps.get(deviceId)?.delete(funNo);
  storeValues(deviceId, [[funNo, value]]);
  overridden.set(deviceId, ofDevice.set(funNo, { value: reported.value, asOf: reported.asOf, chosenAt }));
}

/**
 * Values that the home reports while the user's choice waits to be sent don't include it yet. So the choice stays meanwhile, and counts as
 * made when it leaves the queue. It may also show what isn't sent, such as the brightness at which a lamp will come on.
 */
export function markQueued({ deviceId, ts }: { deviceId: string; ts: number }, waits: boolean) {
  for (const [funNo, { chosenAt }] of overridden.get(deviceId) ?? [])
    if (chosenAt === ts) timestamps.get(deviceId)?.set(funNo, waits ? Infinity : nextTimestamp());
}

/** A device's values as the home last reported them, except for the functions in `keep`. */
function reportedValues(deviceId: string, keep: readonly string[] = []): Values {
  const ofDevice = overridden.get(deviceId);
  if (!ofDevice?.size) return valuesOf(deviceId);
  const map = { ...valuesOf(deviceId) };
  for (const [funNo, { value }] of ofDevice) {
    if (keep.includes(funNo)) continue;
    if (value === undefined) delete map[funNo];
    else map[funNo] = value;
  }
  return map;
}

/**
 * Of the values that the home has told when it was asked, those that may be shown. What the user has chosen less than `ms` ago stays: a slow
 * device has yet to report it.
 */
export function withoutPending(
  deviceId: string,
  entries: readonly (readonly [string, unknown])[],
  { ms, asOf = nextTimestamp() }: { ms: number; asOf?: number },
) {
  const ofDevice = overridden.get(deviceId);
  if (!ofDevice?.size) return entries;
  return entries.filter(([funNo, value]) => {
    const isPending = isRecent(ofDevice.get(funNo)?.chosenAt ?? 0, ms) && !isEqual(valuesOf(deviceId)[funNo], value);
    if (isPending) noteReported(deviceId, funNo, value, asOf);
    return !isPending;
  });
}

/**
 * Whether a choice is still shown though the home has told another value: the one before it, of the function that was sent, or a later one of
 * any that it shows.
 */
export const isUnreported = (deviceId: string, sent: string, choice: number) =>
  [...(overridden.get(deviceId) ?? [])].some(
    ([funNo, { chosenAt, value, confirmed }]) =>
      chosenAt === choice && (funNo === sent || confirmed) && value !== undefined && !isEqual(valuesOf(deviceId)[funNo], value),
  );

/** The functions whose optimistic value the user has chosen after that time. */
export const chosenAfter = (deviceId: string, time: number) =>
  [...(overridden.get(deviceId) ?? [])].flatMap(([funNo, { chosenAt }]) => (chosenAt > time ? funNo : []));

/** For each device that shows optimistic values, the functions whose value is newer than `asOf`. */
export const optimisticSince = (asOf: number) =>
  [...overridden].map(([deviceId, funs]) => {
    const newer = [...funs.keys()].filter((funNo) => (timestamps.get(deviceId)?.get(funNo) ?? 0) > asOf);
    return [deviceId, newer] as const;
  });

/** Replaces a device's optimistic values by the reported ones, except for the functions in `keep`. It emits no event. */
export function revertValues(deviceId: string, keep: readonly string[]) {
  const ofDevice = overridden.get(deviceId);
  if (!ofDevice?.size) return;
  replace(deviceId, reportedValues(deviceId, keep));
  for (const [funNo, { asOf }] of ofDevice) {
    if (keep.includes(funNo)) continue;
    ofDevice.delete(funNo);
    if (asOf === undefined) timestamps.get(deviceId)?.delete(funNo);
    else timestamps.get(deviceId)?.set(funNo, asOf);
  }
}

export function announceValues(deviceId: string, change?: { takenBack: true }) {
  emitMsg(`device_fun_val_refresh_${deviceId}`, change);
  emitMsg('device_fun_vals_refresh', { deviceId });
}

export function dropValues(deviceId: string) {
  timestamps.delete(deviceId);
  overridden.delete(deviceId);
  replace(deviceId, undefined);
  cacheWriter.soon();
}

export function clearDeviceFunVal() {
  for (const deviceId of values.keys()) replace(deviceId, undefined);
  timestamps.clear();
  overridden.clear();
}

// The last reported values are cached, so that the next start can render them before the service responds.

const LAST_VALUES = 'lastValues';
/** Longer values are lists and pictures, which no tile shows. */
const MAX_CACHED_LENGTH = 200;
/** Sensors report all day, and each time all values of the home are written. Leaving the app saves them at once. */
const SAVE_MS = 60_000;
let owner: { homeId: string; login: number } | undefined;

function filtered(map: Values, keep: (funNo: string, value: string) => boolean) {
  const entries = Object.entries(map);
  const kept = entries.filter(([funNo, value]) => keep(funNo, value));
  return kept.length === entries.length ? map : Object.fromEntries(kept);
}

const cacheWriter = coalesced(() => {
  if (!owner?.homeId || owner.login !== getLoginNumber()) return;
  const isCacheable = (funNo: string, value: string) => value.length <= MAX_CACHED_LENGTH && !isSecretFun(funNo, value);
  offlineCache.set(
    owner.homeId,
    LAST_VALUES,
    Object.fromEntries([...values.keys()].map((id) => [id, filtered(reportedValues(id), isCacheable)])),
  );
}, SAVE_MS);

export function loadLastValues() {
  owner = { homeId: getHomeId(), login: getLoginNumber() };
  const last = (offlineCache.get(owner.homeId, LAST_VALUES) ?? {}) as Record<string, Values>;
  for (const [deviceId, map] of Object.entries(last)) replace(deviceId, { ...map, ...values.get(deviceId) });
}

/** Call it after loading all values: a cached value that the service didn't confirm no longer exists. */
export function dropUnconfirmedValues() {
  for (const [deviceId, map] of values) {
    const confirmed = filtered(map, (funNo) => timestamps.get(deviceId)?.has(funNo) ?? false);
    if (confirmed === map) continue;
    replace(deviceId, Object.keys(confirmed).length ? confirmed : undefined);
    cacheWriter.soon();
  }
}

onHomeSwitch(() => {
  cacheWriter.flush();
  clearDeviceFunVal();
  loadLastValues();
});
