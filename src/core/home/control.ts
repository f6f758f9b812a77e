import type { FunKey } from '#/service/funKey';
import { CategoryEnum, switchedCategories } from '#/service/kinds';
import { allSent, sendEmitMsg, transports, type SendOptions } from '../channel/send';
import { renderNow, emitMsg } from '../events/bus';
import { number } from '../request/readers';
import {
  announceValues,
  devicesWithChoices,
  endEchoWait,
  getDeviceFunValMap,
  revertValues,
  storeChoice,
  storePushedValues,
  storeValues,
  withoutPending,
  type ShownChoice,
} from './values';

export type FunVal = string | number | boolean;

/** How long a device may take to report what it was sent, in ms. Tests over real connections shorten it. */
export const reportTime = {
  usual: 10_000,
  /** Until the local host, when asked, tells it. */
  host: 5000,
  /** For a blind's position. Many blinds report only once they have arrived. */
  travel: 60_000,
};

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

/** Whether a device reports what it was sent, be it in its own form: "25.0" for "25". */
export const isSameValue = (sent: string, value: string) =>
  sent === value || (number(value) !== undefined && number(value) === number(sent));

function show(
  deviceId: string,
  { funNo, value, hold, sendOnly, cancels }: Write,
  { chosenAt, isSent }: { chosenAt: number; isSent: boolean },
) {
  if (cancels) endEchoWait(deviceId, cancels);
  const sent = String(value);
  // What is sent only, but with a hold, keeps the present value on the screen until the device has reported the new one.
  const shown = sendOnly ? getDeviceFunValMap(deviceId)[funNo] : sent;
  if (shown === undefined || (sendOnly && !hold)) return;
  const isEcho = typeof hold === 'function' ? hold : (reported: string) => isSameValue(sent, reported);
  storeChoice(deviceId, funNo, { value: shown, chosenAt, isEcho: hold ? isEcho : undefined, result: isSent ? sent : undefined });
  announceValues(deviceId);
  // A timer, and not a comparison of dates: a phone whose clock is set back would wait for as long as it was set back.
  setTimeout(() => endEchoWait(deviceId, funNo, chosenAt) && announceValues(deviceId), reportTime.usual);
}

/** All is shown before the first is sent: if that has to wait, everything that was chosen with it stays meanwhile. */
function showAndSend(deviceId: string, writes: readonly Write[], options?: SendOptions) {
  const known = writes.filter(({ funNo }) => deviceId && funNo);
  // They are one choice, so they have one time.
  const ts = Date.now();
  const isSent = known.some(({ storeOnly }) => !storeOnly);
  for (const write of known) show(deviceId, write, { chosenAt: ts, isSent });
  const outcomes = known.map(({ funNo, value, storeOnly }) =>
    storeOnly ? Promise.resolve(true) : sendEmitMsg('changeDeviceFun', { deviceId, funNo, funVal: String(value), ts }, options),
  );
  return known.length === writes.length ? allSent(outcomes) : Promise.resolve(false);
}

/**
 * Shows each value at once and sends it to the device, in order. To report a success, wait for it:
 * `if (await applyWrites(deviceId, writes).sent) toast(...)`. It is false if one of them may not have arrived. Say nothing
 * then: whoever has to know is told by the core.
 */
export function applyWrites(deviceId: string, writes: readonly Write[], options?: SendOptions) {
  const sent = showAndSend(deviceId, writes, options);
  renderNow(`device_fun_val_refresh_${deviceId}`);
  return { sent };
}

/** Controls have failed: in place of what was chosen, the device shows its last reported values again. */
export function revertControls(deviceId: string, hasFailed: (choice: ShownChoice) => boolean = () => true) {
  revertValues(deviceId, hasFailed);
  announceValues(deviceId, { takenBack: true });
}

/** The home has refused a control without saying which. So all are reverted that were sent before `asOf` and haven't been reported since. */
export function revertControlsBefore(asOf: number) {
  for (const deviceId of devicesWithChoices()) revertControls(deviceId, (choice) => choice.asOf <= asOf);
}

/** Stores the values that either channel has pushed, or that the local host has answered. */
export function handleDeviceReport({ deviceId, funs }: { deviceId?: string | number; funs?: Record<string, unknown> | null }) {
  if (!deviceId || !funs) return;
  const id = String(deviceId);
  if (storePushedValues(id, Object.entries(funs))) announceValues(id);
  emitMsg(`device_report_${id}`, funs);
}

/**
 * Stores the values that the service has answered. What the local host has told stays, for without internet in the home the service only has
 * old values. So does what the user has just chosen.
 */
export function storeAnsweredValues(deviceId: string, entries: readonly (readonly [string, unknown])[], asOf?: number) {
  const known = entries.filter(([funNo]) => !transports.isToldByHost?.(deviceId, funNo));
  storeValues(deviceId, withoutPending(deviceId, known, { ms: reportTime.usual, asOf }), asOf);
}

export function changeCategoryFun(categoryId: string, deviceIds: readonly string[], on: boolean) {
  const plays = categoryId === CategoryEnum.music || categoryId === CategoryEnum.movie;
  if (!plays && !switchedCategories.includes(categoryId)) return;
  for (const deviceId of deviceIds) void showAndSend(deviceId, [{ funNo: plays ? 'playstatus' : 'switch', value: on }]);
}
