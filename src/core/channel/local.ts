import { getHomeId } from '../account/session';
import { app } from '../app';
import { emitMsg } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { checkParseJson, isRecent, within } from '../format/check';
import { netInfo } from '../globals';
import { handleDeviceReport, reportTime } from '../home/control';
import { getDeviceCacheByCDevId, getDeviceCacheByDeviceId } from '../home/devices';
import { createRecheck } from '../home/recheck';
import { expectReport } from '../home/refresh';
import { getDeviceFunValMap, withoutPending } from '../home/values';
import { isNearby, lanAddress } from '../lan/lanAddress';
import { logEvent } from '../log';
import { list, record, text } from '../request/readers';
import { getHostControlStatus } from '../storage/settings';
import { createBackoff } from './backoff';
import { catchUp, markHomeStale } from './catchUp';
import { sendQueuedCommands } from './commandQueue';
import { notifyPanel } from './panel';
import { ReconnectingWebSocket } from './ReconnectingWebSocket';
import type { Command } from './send';
import { createWatchdog } from './watchdog';

const PING_MS = 30_000;
/** By then the cloud has usually taken what was waiting for it. Without internet it never will. */
const CLOUD_MS = 1000;
const RETRY_MS = 3000;
/** How long the host may take to tell how its devices are, in ms. */
const ANSWER_TIMEOUT = { min: 2500, max: 15_000 };
const backOff = (failures: number) => Math.min(RETRY_MS * 1.5 ** failures, 30_000);

const watchdog = createWatchdog({
  probeAfter: 2500,
  lostAfter: () => within(2 * lastTook, ANSWER_TIMEOUT),
  trustedFor: 10_000,
  probe: askForValues,
  onLost() {
    // If the host isn't dead but slow, the next connection has to wait longer, or it would be given up as well.
    lastTook = Date.now() - askedAt;
    onLost('it no longer answers');
  },
});

/** Ends a connection on which the host doesn't let the phone in. One that is slow gets more time at each attempt. */
const admission = createBackoff({ firstMs: 7500, longestMs: 60_000 });

type Target = { homeId: string; address: string; token: string };

/** The discovered host. It is set for as long as the channel should stay connected. */
let target: Target | undefined;
let attempt: ReturnType<typeof ReconnectingWebSocket> | undefined;
let openedAt = 0;
/** When the host was last asked how its devices are, and how long its last answer took. */
let askedAt = 0;
let lastTook = 0;
let registered = false;
let failures = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
let pings: ReturnType<typeof setInterval> | undefined;

/** By device and function, what the host has told since the phone was registered there. */
const told = new Set<string>();

export const useLocalConnectStatus = () => useBusValue(['ws_reg_change'], isLocalRegistered);
export const isLocalRegistered = () => registered;

const isSwitchedOn = () => getHomeId() !== '' && getHostControlStatus(getHomeId()) === '1';
const isOpen = () => attempt !== undefined && attempt.connection.readyState === WebSocket.OPEN;
const ignore = () => {};

/** Starts the native search for the current home's host. The result arrives as the native event `hostSearch`. */
export function startGetHostIp() {
  if (registered || !isSwitchedOn()) return;
  app.bridge('HostBridge')?.startGetHostIp?.(app.appId(), app.installId(), app.appVersion(), Date.now() / 1000, ignore, ignore);
}

export const stopGetHostIp = () => app.bridge('HostBridge')?.stopGetHostIp?.();

const readFound = record({ homeId: text, ip: text, port: text, token: text }, 'homeId', 'ip', 'port', 'token');

/**
 * Connects to a host that the search has found. iOS wraps the search result in `result`. Anybody in the Wi-Fi can answer: if
 * that could name a server outside, the phone would go on sending it commands after it has left the home.
 */
export function initLocalSocket(searchResult: Record<string, unknown>) {
  const found = readFound(checkParseJson(searchResult.result, searchResult));
  const address = found && isNearby(found.ip, netInfo.details?.ipAddress) && lanAddress(found.ip, found.port);
  if (!found?.token || !address || found.homeId !== getHomeId() || !isSwitchedOn() || isOpen()) return;
  const next = { homeId: found.homeId, address, token: found.token };
  const wasJustTried = target?.address === address && target.token === found.token && isRecent(openedAt, RETRY_MS);
  if (!wasJustTried) return open(next);
  // A host that is just starting answers the search before it lets anybody in, and each failure begins a new search.
  if (!attempt) retryAfter(openedAt + RETRY_MS - Date.now(), () => open(next));
}

export function disconnectLocalSocket() {
  target = undefined;
  failures = 0;
  close('the home or the setting has changed');
}

/** Replaces the connection, which may have died silently, without waiting for a scheduled retry. */
export function reconnectLocalSocket() {
  failures = 0;
  if (target) open(target);
}

/**
 * For a phone that has gone over to mobile data. Android does so also when the home's internet fails: an open connection then stays in the
 * Wi-Fi, and a new one wouldn't reach the host. So it is kept if the host still answers on it. Until then commands go through the cloud.
 */
export function recheckLocalSocket() {
  if (!requestLocalValues()) return reconnectLocalSocket();
  setRegistered(false, 'the network has changed');
  markHomeStale();
}

function open(to: Target) {
  close('it is connected anew');
  target = to;
  openedAt = Date.now();
  try {
    attempt = ReconnectingWebSocket(`ws://${to.address}`, {
      onOpen() {
        send({ cmd: 'reg', token: to.token, appId: app.appId(), devId: app.installId(), homeId: to.homeId });
        admission.schedule(() => onLost('it has not let the phone in'));
      },
      onMessage: onFrame,
      onClose: () => onLost('the connection has closed'),
    });
  } catch {
    afterBackoff(() => open(to));
  }
}

function onLost(why: string) {
  const lost = target;
  watchdog.fail();
  close(why);
  if (lost) afterBackoff(() => open(lost));
  startGetHostIp();
}

function close(why: string) {
  clearTimeout(retry);
  admission.cancel();
  watchdog.end(false);
  clearInterval(pings);
  attempt?.drop();
  attempt = undefined;
  if (!registered) return;
  setRegistered(false, why);
  // Cloud pushes for the host's devices were ignored until now, and the connection may have been dead for some time.
  markHomeStale();
  catchUp();
}

function retryAfter(ms: number, step: () => void) {
  clearTimeout(retry);
  retry = setTimeout(step, ms);
}

const afterBackoff = (step: () => void) => retryAfter(backOff(failures++), step);

function setRegistered(now: boolean, why = '') {
  registered = now;
  told.clear();
  logEvent(now ? 'Found the local host.' : `Lost the local host: ${why}.`);
  emitMsg('ws_reg_change', {});
}

const send = (frame: object) => attempt?.connection.send(JSON.stringify(frame));
const request = (cmd: string, fields?: object) => send({ cmd, ...fields, reqId: String(Date.now()), ts: Date.now() });

function askForValues() {
  askedAt = Date.now();
  request('syncDevStatus');
}

/** Asks the host for the values of all its devices, for it doesn't say when one refuses a control. Returns whether there is a host to ask. */
export function requestLocalValues() {
  const isThere = registered && isOpen();
  if (isThere) {
    askForValues();
    watchdog.watch();
  }
  return isThere;
}

/** Finds out whether the host is still there, unless it soon says something by itself. */
export function checkLocalHost() {
  if (registered) watchdog.watch();
}

/** The cloud has told a change of one of the host's devices. The host tells it at about the same time, unless it is lost. */
export function expectHostNews(deviceId: string, funs: Record<string, unknown>) {
  const known: Record<string, unknown> = getDeviceFunValMap(deviceId);
  if (Object.entries(funs).some(([funNo, value]) => known[funNo] !== String(value))) checkLocalHost();
}

const readValue = record({ funNo: text, funVal: (value) => value }, 'funNo', 'funVal');
const readFrame = record({
  cmd: text,
  result: text,
  cDevId: text,
  devStatus: list(record({ cDevId: text, status: list(readValue) }, 'cDevId', 'status')),
});

function onFrame(data: unknown) {
  const sent = checkParseJson(data);
  const { cmd, result, cDevId, devStatus = [] } = readFrame(sent) ?? {};
  watchdog.hear(cmd === 'syncDevStatusResult');
  if (cmd === 'regResult') {
    if (result === 'success') onAccepted();
    else onRefused();
  } else if (cmd === 'devStatusNotify') {
    const device = cDevId ? getDeviceCacheByCDevId(cDevId) : undefined;
    const value = readValue(sent);
    if (device?.supportLocal && value) storeToldValues(device.uuid, { [value.funNo]: value.funVal });
  } else if (cmd === 'syncDevStatusResult') {
    lastTook = Date.now() - askedAt;
    if (!registered) onAnswered();
    for (const device of devStatus) storeAnswered(device);
  }
}

/** Call it with each command that the host was sent: it doesn't tell when a device has refused one. */
const expectHostReport = createRecheck(requestLocalValues, 'host');

function storeAnswered({ cDevId, status }: { cDevId: string; status: { funNo: string; funVal: unknown }[] }) {
  const uuid = getDeviceCacheByCDevId(cDevId)?.uuid;
  if (!uuid) return;
  const values = status.map(({ funNo, funVal }) => [funNo, funVal] as const);
  const settled = withoutPending(uuid, values, { ms: reportTime.host });
  if (settled.length > 0) storeToldValues(uuid, Object.fromEntries(settled));
}

function storeToldValues(deviceId: string, funs: Record<string, unknown>) {
  for (const funNo of Object.keys(funs)) told.add(`${deviceId}_${funNo}`);
  handleDeviceReport({ deviceId, funs });
  notifyPanel(deviceId, 'deviceFunChange', funs);
}

function onAnswered() {
  stopGetHostIp();
  setRegistered(true);
  setTimeout(sendQueuedToLocalHost, CLOUD_MS);
}

function onAccepted() {
  admission.cancel();
  admission.reset();
  onAnswered();
  failures = 0;
  clearInterval(pings);
  pings = setInterval(() => isOpen() && attempt?.connection.ping?.(), PING_MS);
  askForValues();
}

/** A new token requires a new search. The delay prevents a tight loop of searches and refusals. */
function onRefused() {
  logEvent('The local host has refused the phone.');
  close('it has refused the phone');
  stopGetHostIp();
  afterBackoff(startGetHostIp);
}

/** The device's id on the local host. Undefined unless its controls and values currently go through that host. */
export function localIdOf(deviceId: string) {
  const device = registered ? getDeviceCacheByDeviceId(deviceId) : undefined;
  return device?.supportLocal ? device.cDevId : undefined;
}

/** Whether the local host tells this value. Without internet in the home, the service only has an old one. What plays comes from the service. */
export const isToldByHost = (deviceId: string, funNo: string) =>
  localIdOf(deviceId) !== undefined && told.has(`${deviceId}_${funNo}`) && funNo !== 'currentmusic' && funNo !== 'playinfo';

/** Resolves to whether the local host has taken the command. Undefined if that isn't the way to the device. */
export function sendToLocalHost(command: Command, silent = false) {
  if (!registered || !isOpen()) return undefined;
  sendQueuedToLocalHost();
  return sendCommand(command, silent);
}

/** Sends what waits for the cloud, as far as the host can take it. If it came later than the next command, it would undo that. */
export function sendQueuedToLocalHost() {
  if (registered && isOpen()) sendQueuedCommands((command, silent) => (command.cloudOnly ? undefined : sendCommand(command, silent)));
}

function sendCommand(command: Command, silent: boolean) {
  const { event, payload } = command;
  if (event === 'triggerScene') request('triggerScene', { sceneId: payload.sceneId });
  else {
    const cDevId = localIdOf(payload.deviceId);
    if (!cDevId) return undefined;
    request('ctrlDev', { cDevId, funNo: payload.funNo, funVal: payload.funVal });
    expectHostReport(payload);
    // The host may be out of reach by then, as when somebody taps and leaves the house.
    expectReport(payload);
  }
  return watchdog.awaitAnswer(command, silent);
}
