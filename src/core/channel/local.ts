import { emitMsg } from '../events/bus';
import { checkParseJson } from '../format/check';
import { getDeviceCacheByCDevId, getDeviceCacheByDeviceId } from '../home/devices';
import { host } from '../host';
import { lanAddress } from '../lan/lanAddress';
import { list, record, text } from '../request/readers';
import { getHomeId } from '../account/session';
import { getHostControlStatus } from '../storage/settings';
import { useBusValue } from '../events/useBusValue';
import { exSocketDeviceFunChangeData } from '../home/control';
import { catchUp, setNeedRefreshVal } from './catchUp';
import { tellPanel } from './panel';
import { ReconnectingWebSocket } from './ReconnectingWebSocket';
import type { Command } from './send';

const PING_MS = 30_000;
const backOff = (failures: number) => Math.min(3000 * 1.5 ** failures, 30_000);

type Target = { homeId: string; address: string; token: string };

/** The host that was found, for as long as the channel is wanted. */
let target: Target | undefined;
let attempt: ReturnType<typeof ReconnectingWebSocket> | undefined;
let registered = false;
let failures = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
let pings: ReturnType<typeof setInterval> | undefined;

export const useLocalConnectStatus = () => useBusValue(['ws_reg_change'], isLocalRegistered);
export const isLocalRegistered = () => registered;

const isSwitchedOn = () => getHomeId() !== '' && getHostControlStatus(getHomeId()) === '1';
const isOpen = () => attempt !== undefined && attempt.connection.readyState === WebSocket.OPEN;
const ignore = () => {};

/** Has the native side look for the current home's host. It answers with the event `hostSearch`. */
export function startGetHostIp() {
  if (registered || !isSwitchedOn()) return;
  host.bridge('HostBridge')?.startGetHostIp?.(host.appId(), host.installId(), host.appVersion(), Date.now() / 1000, ignore, ignore);
}

export const stopGetHostIp = () => host.bridge('HostBridge')?.stopGetHostIp?.();

const readFound = record({ homeId: text, ip: text, port: text, token: text }, 'homeId', 'ip', 'port', 'token');

/** Opens the channel to a host that the search has found. iOS wraps the answer in `result`. */
export function initLocalSocket(answer: Record<string, unknown>) {
  const found = readFound(checkParseJson(answer.result, answer));
  const address = lanAddress(found?.ip, found?.port);
  if (!found?.token || !address || found.homeId !== getHomeId() || !isSwitchedOn() || isOpen()) return;
  open({ homeId: found.homeId, address, token: found.token });
}

export function disconnectLocalSocket() {
  target = undefined;
  failures = 0;
  close();
}

/** Gives up the connection, which may be dead without a word, and makes a new one now, whatever wait is running. */
export function reconnectLocalSocket() {
  failures = 0;
  if (target) open(target);
}

function open(to: Target) {
  close();
  target = to;
  try {
    attempt = ReconnectingWebSocket(`ws://${to.address}`, {
      onOpen: () => send({ cmd: 'reg', token: to.token, appId: host.appId(), devId: host.installId(), homeId: to.homeId }),
      onMessage: hear,
      onClose() {
        close();
        later(() => open(to));
        startGetHostIp();
      },
    });
  } catch {
    later(() => open(to));
  }
}

function close() {
  clearTimeout(retry);
  clearInterval(pings);
  attempt?.drop();
  attempt = undefined;
  if (!registered) return;
  setRegistered(false);
  // The cloud's copies of the host's values were dropped up to now, and nobody knows since when the host was silent.
  setNeedRefreshVal();
  catchUp();
}

const later = (step: () => void) => void (retry = setTimeout(step, backOff(failures++)));

function setRegistered(now: boolean) {
  registered = now;
  emitMsg('ws_reg_change', {});
}

const send = (frame: object) => attempt?.connection.send(JSON.stringify(frame));
const request = (cmd: string, fields?: object) => send({ cmd, ...fields, reqId: String(Date.now()), ts: Date.now() });

const readValue = record({ funNo: text, funVal: (value) => value }, 'funNo', 'funVal');
const readFrame = record({
  cmd: text,
  result: text,
  cDevId: text,
  devStatus: list(record({ cDevId: text, status: list(readValue) }, 'cDevId', 'status')),
});

function hear(data: unknown) {
  const sent = checkParseJson(data);
  const { cmd, result, cDevId, devStatus = [] } = readFrame(sent) ?? {};
  if (cmd === 'regResult') {
    if (result === 'success') accepted();
    else refused();
  } else if (cmd === 'devStatusNotify') {
    const [device, value] = [cDevId ? getDeviceCacheByCDevId(cDevId) : undefined, readValue(sent)];
    if (device?.supportLocal && value) takeValues(device.uuid, [value]);
  } else if (cmd === 'syncDevStatusResult') {
    for (const entry of devStatus) {
      const device = getDeviceCacheByCDevId(entry.cDevId);
      if (device && entry.status.length > 0) takeValues(device.uuid, entry.status);
    }
  }
}

function takeValues(deviceId: string, values: { funNo: string; funVal: unknown }[]) {
  const funs = Object.fromEntries(values.map(({ funNo, funVal }) => [funNo, funVal]));
  exSocketDeviceFunChangeData({ deviceId, funs });
  tellPanel(deviceId, 'deviceFunChange', funs);
}

function accepted() {
  stopGetHostIp();
  setRegistered(true);
  failures = 0;
  clearInterval(pings);
  pings = setInterval(() => isOpen() && attempt?.connection.ping?.(), PING_MS);
  request('syncDevStatus');
}

/** Only a new search brings a new token. It rests first, or host and phone would refuse and ask without end. */
function refused() {
  close();
  stopGetHostIp();
  later(startGetHostIp);
}

/** The device's id on the host, while the host carries its controls and is the source of its values. */
export function localIdOf(deviceId: string) {
  const device = registered ? getDeviceCacheByDeviceId(deviceId) : undefined;
  return device?.supportLocal ? device.cDevId : undefined;
}

/** Says whether the host has taken the command. */
export function sendToLocalHost({ event, payload }: Command) {
  if (!registered || !isOpen()) return false;
  if (event === 'triggerScene') {
    request('triggerScene', { sceneId: payload.sceneId });
    return true;
  }
  const cDevId = localIdOf(payload.deviceId);
  if (cDevId) request('ctrlDev', { cDevId, funNo: payload.funNo, funVal: payload.funVal });
  return Boolean(cDevId);
}
