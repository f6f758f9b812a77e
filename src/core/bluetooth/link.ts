// The one Bluetooth link. Messages name no device, so only one procedure can use it at a time.
import type { TextKey } from '#/locales/text';
import { app } from '../app';
import { addListener } from '../events/bus';
import { isRecent } from '../format/check';
import { settleOnce } from '../loading/settleOnce';
import { waitFor } from '../loading/waitFor';
import { BLEConnectStatus, BLEMsgCmd } from '../native/bluetooth';
import { removeVQPrefix } from './names';
import { SUCCESS } from './payloads';
import { attempt, bleBridge } from './radio';

/** What a procedure resolves with. `msg` is translated. Only failures of commissioning have a `type`. */
export type BleOutcome = { status: boolean; msg: string; type?: 'retry' };

export const outcome = (status: boolean, text: TextKey): BleOutcome => ({ status, msg: app.text(text) });

const LINK_TIMEOUT = 30_000;
const LINK_PAUSE = 4000;

/** A phone reports the end of a dropped link only later. By then it may be setting up the next one to the same device. */
const END_DELAY = 5000;

let session = new AbortController();
let isReserved = false;
/** The serial of the device to which there is a link, or an attempt at one: the phone will report its end. */
let current = '';
let dropped = { serial: '', at: 0 };

/** During a firmware transfer no other link can be opened. */
export const isLinkTaken = () => isReserved;

/** Aborts when the link ends, so that an abandoned procedure neither goes on nor reads the next one's answers. */
export const linkSignal = () => session.signal;

export const pause = (ms: number, signal?: AbortSignal) => settleOnce({ timeout: ms, signal }, () => () => {});

/** Rejects if the bridge can't send. */
export const send = async (cmd: number, data = '') => bleBridge()?.sendText(cmd, cmd === BLEMsgCmd.CoapReq ? 1 : 0, data, 1);

/** Sends a request and waits for the first `answer` that `read` accepts. Undefined if none comes in time, or the link is dropped. */
export const exchange = <T>(request: () => unknown, answer: BLEMsgCmd, timeout: number, read: (data: string) => T | undefined) =>
  waitFor({
    on: 'BLEMsg',
    until: ({ cmd, data = '' }) => (cmd === answer ? read(data) : undefined),
    send: request,
    timeout,
    signal: linkSignal(),
  });

async function openLink(name: string) {
  const begunAt = Date.now();
  const serial = removeVQPrefix(name);
  const signal = linkSignal();
  const state = { linked: false, authorised: false, finished: false };
  const listeners = [
    addListener('BLEConnect', ({ connect: status, sn }) => {
      if (!sn?.includes(serial) || status === BLEConnectStatus.connecting) return;
      const hasEnded = status !== BLEConnectStatus.connected;
      if (hasEnded && !state.linked && serial === dropped.serial && isRecent(dropped.at, END_DELAY)) return;
      current = hasEnded ? '' : serial;
      state.linked = !hasEnded;
      if (hasEnded) state.finished = true;
    }),
    addListener('BLEMsg', ({ cmd, data }) => {
      if (cmd === BLEMsgCmd.OAuthResult) Object.assign(state, { authorised: data === SUCCESS, finished: true });
    }),
  ];
  while (isRecent(begunAt, LINK_TIMEOUT) && !state.finished && !signal.aborted) {
    if (!state.linked) {
      current = serial;
      void attempt(() => bleBridge()?.connect(name));
    }
    await pause(LINK_PAUSE, signal);
  }
  for (const { remove } of listeners) remove();
  return state.linked && state.authorised && !signal.aborted;
}

function dropLink() {
  session.abort();
  session = new AbortController();
  if (current) dropped = { serial: current, at: Date.now() };
  current = '';
  void attempt(() => bleBridge()?.disConnect());
}

/** A device that is switched off or carried away ends every wait for its answers. */
function watchLink(serial: string) {
  const { remove } = addListener('BLEConnect', ({ connect, sn }) => {
    if (connect === BLEConnectStatus.disconnected && (!sn || sn.includes(serial))) disConnect();
  });
  linkSignal().addEventListener('abort', remove);
}

/** Links to a device and waits for its authorisation, for 4 to 32 s. The caller disconnects, also after a failure. */
export async function linkTo(name: string) {
  const isLinked = !isReserved && (await openLink(name));
  if (isLinked) watchLink(removeVQPrefix(name));
  return isLinked;
}

/** Also ends a link set-up and every wait for an answer. */
export function disConnect() {
  if (!isReserved) dropLink();
}

/** Whether there is a link that the caller may use. */
export const checkBLEConnected = async () => !isReserved && Boolean(await attempt(() => bleBridge()?.checkConnected()));

/** Runs `work` on a link that nobody else can drop or replace, and then drops it. Undefined if no link came up. */
export async function withReservedLink<T>(name: string, work: () => Promise<T>) {
  if (isReserved) return undefined;
  isReserved = true;
  try {
    return (await openLink(name)) ? await work() : undefined;
  } finally {
    isReserved = false;
    dropLink();
  }
}
