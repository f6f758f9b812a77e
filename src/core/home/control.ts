import type { FunKey } from '#/service/funKey';
import { CategoryEnum, switchedCategories } from '#/service/kinds';
import { allSent, sendEmitMsg, transports, type SendOptions } from '../channel/send';
import { renderNow, emitMsg } from '../events/bus';
import { onHomeSwitch } from '../account/session';
import { number } from '../request/readers';
import {
  announceValues,
  getDeviceFunValMap,
  nextTimestamp,
  optimisticSince,
  revertValues,
  storeOptimisticValue,
  storeValues,
  withoutPending,
} from './values';

export type FunVal = string | number | boolean;

/** How long to wait for a device to report a sent value back (its echo). Tests over real connections shorten it. */
export const echoHold = { ms: 10_000 };

type Hold = { isEcho: (value: unknown) => boolean; last?: { value: unknown; asOf: number } };

/** By device and function: the control that is waiting for its echo. Until it arrives, other pushed values are held back. */
const holds = new Map<string, Hold>();
// With the home its values are forgotten, and so is the choice that was shown in their place.
onHomeSwitch(() => holds.clear());

/** One change of one function. The rules in `src/device` return a list of these for a tap. */
export type Write = {
  funNo: FunKey;
  value: FunVal;
  /**
   * Other values that the device reports are held back until it reports this one, for ten seconds at most.
   * Where the device may report this value in another form, give a callback that recognises it.
   */
  hold?: boolean | ((reported: unknown) => boolean);
  /** Shows the value without sending it. */
  storeOnly?: boolean;
  /** Sends the value without showing it: it appears when the device reports it. */
  sendOnly?: boolean;
  /** Another function whose held value this write cancels, so that its echo will never come: a pause cancels a position. */
  cancels?: FunKey;
};

/** A timer ends the wait, and not a comparison of dates: a phone whose clock is set back would wait for as long as it was set back. */
function startHold(deviceId: string, funNo: string, isEcho: Hold['isEcho']) {
  const key = `${deviceId}_${funNo}`;
  const hold = { isEcho } as Hold;
  holds.set(key, hold);
  setTimeout(() => {
    if (holds.get(key) !== hold) return;
    holds.delete(key);
    if (!hold.last || !(funNo in getDeviceFunValMap(deviceId))) return;
    // The value keeps its original timestamp, so anything newer still wins.
    if (storeValues(deviceId, [[funNo, hold.last.value]], hold.last.asOf)) announceValues(deviceId);
  }, echoHold.ms);
}

/** Stops waiting for an echo, and stores the last value that was held back. */
function endHold(deviceId: string, funNo: string) {
  const hold = holds.get(`${deviceId}_${funNo}`);
  holds.delete(`${deviceId}_${funNo}`);
  if (hold?.last) storeValues(deviceId, [[funNo, hold.last.value]], hold.last.asOf);
}

function show(deviceId: string, { funNo, value, hold, sendOnly, cancels }: Write, ts: number) {
  const funVal = String(value);
  if (cancels) endHold(deviceId, cancels);
  if (!sendOnly) {
    storeOptimisticValue(deviceId, funNo, funVal, ts);
    announceValues(deviceId);
  }
  if (hold) startHold(deviceId, funNo, typeof hold === 'function' ? hold : (reported) => isSameValue(funVal, reported));
  else holds.delete(`${deviceId}_${funNo}`);
}

/** All is shown before the first is sent: if that has to wait, everything that was chosen with it stays meanwhile. */
function showAndSend(deviceId: string, writes: readonly Write[], options?: SendOptions) {
  const known = writes.filter(({ funNo }) => deviceId && funNo);
  // They are one choice, so they have one time.
  const ts = Date.now();
  for (const write of known) show(deviceId, write, ts);
  const outcomes = known.map(({ funNo, value, storeOnly }) =>
    storeOnly ? Promise.resolve(true) : sendEmitMsg('changeDeviceFun', { deviceId, funNo, funVal: String(value), ts }, options),
  );
  return known.length === writes.length ? allSent(outcomes) : Promise.resolve(false);
}

/**
 * Shows each value at once and sends it to the device, in order. To report a success, wait for it:
 * `if (await applyWrites(deviceId, writes).sent) toast(...)`. It is false if one of them did not arrive; a toast has said so.
 */
export function applyWrites(deviceId: string, writes: readonly Write[], options?: SendOptions) {
  const sent = showAndSend(deviceId, writes, options);
  renderNow(`device_fun_val_refresh_${deviceId}`);
  return { sent };
}

/** A control never arrived: the device shows its last reported values again, except for the functions in `keep`. */
export function revertControls(deviceId: string, keep: readonly string[]) {
  const funNos = Object.keys(getDeviceFunValMap(deviceId)).filter((funNo) => !keep.includes(funNo));
  revertValues(deviceId, keep);
  for (const funNo of funNos) endHold(deviceId, funNo);
  announceValues(deviceId, { takenBack: true });
}

/** The home has refused a control without saying which. So all are reverted that were sent before `asOf` and haven't been reported since. */
export function revertControlsBefore(asOf: number) {
  for (const [deviceId, newer] of optimisticSince(asOf)) revertControls(deviceId, newer);
}

/** Whether a device reports what it was sent, be it in its own form: "25.0" for "25". */
const isSameValue = (sent: string, value: unknown) => sent === value || (number(value) !== undefined && number(value) === number(sent));

function passesHold(deviceId: string, funNo: string, value: unknown) {
  const hold = holds.get(`${deviceId}_${funNo}`);
  if (!hold || hold.isEcho(value)) {
    holds.delete(`${deviceId}_${funNo}`);
    return true;
  }
  hold.last = { value, asOf: nextTimestamp() };
  return false;
}

/** Stores the values that either channel has pushed. */
export function handleDeviceReport({ deviceId, funs }: { deviceId?: string | number; funs?: Record<string, unknown> | null }) {
  if (!deviceId || !funs) return;
  const id = String(deviceId);
  const passed = Object.entries(funs).filter(([funNo, value]) => !holds.size || passesHold(id, funNo, value));
  if (storeValues(id, passed)) announceValues(id);
  emitMsg(`device_report_${id}`, funs);
}

/**
 * Stores the values that the service has answered. What the local host has told stays, for without internet in the home the service only has
 * old values. So does what the user has just chosen.
 */
export function storeAnsweredValues(deviceId: string, entries: readonly (readonly [string, unknown])[], asOf?: number) {
  const known = entries.filter(([funNo]) => !transports.isToldByHost?.(deviceId, funNo));
  storeValues(deviceId, withoutPending(deviceId, known, { ms: echoHold.ms, asOf }), asOf);
}

export function changeCategoryFun(categoryId: string, deviceIds: readonly string[], on: boolean) {
  const plays = categoryId === CategoryEnum.music || categoryId === CategoryEnum.movie;
  if (!plays && !switchedCategories.includes(categoryId)) return;
  for (const deviceId of deviceIds) void showAndSend(deviceId, [{ funNo: plays ? 'playstatus' : 'switch', value: on }]);
}
