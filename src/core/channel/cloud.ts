import type { Socket } from 'socket.io-client';
import { emitMsg } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { setInternetSucc, isInternetSucc } from '../globals';
import { host } from '../host';
import { waitFor } from '../loading/waitFor';
import { publicParams } from './publicParams';
import { text } from '../request/readers';
import { ServiceApi } from '../request/ServiceApi';
import { getHomeId, getToken } from '../account/session';
import { createBackoff } from './backoff';
import { askForHome, catchUp, pushesResumed, pushesStopped } from './catchUp';
import { clearCommandQueue, queueCommand, sendQueuedCommands, warnOfQueuedCommands } from './commandQueue';
import { handlePush } from './pushes';
import type { Command } from './send';

const RETRY_MS = 10_000;
/** The client reconnects by itself. If it hasn't succeeded after this time, the push server may have moved. */
const LOST_MS = 5000;
const REGISTERING_MS = 2000;
const MAX_BUFFERED_CLICK_LOGS = 100;

let socket: Socket | undefined;
/** Where `socket` connects to. */
let address = '';
/** Identifies the pending request for the address. */
let urlRequest: object | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;

/** The payload of the last `regOk`. Undefined while the phone isn't registered for the current home. */
let marker: string | undefined;
let registering: ReturnType<typeof setTimeout> | undefined;
/** Should the home still be there, the service may have refused the registration by mistake. */
const refused = createBackoff({ firstMs: 10_000, longestMs: 300_000 });
let requestedHomeId = '';
/** The home whose pushes arrive on this connection. Right after a switch it is still the previous home. */
let registeredHomeId = '';

/** Opens the channel without waiting for it. Returns whether it was already open or opening. */
export function initSocket() {
  if (socket || urlRequest) return true;
  void findServer();
  return false;
}

function findServerIn(ms: number) {
  retry ??= setTimeout(() => void findServer(), ms);
}

function endRetry() {
  clearTimeout(retry);
  retry = undefined;
}

/** Asks the service where its push server is, and connects to it. A connection that stands is left alone. */
export async function findServer() {
  endRetry();
  const request = (urlRequest = {});
  // Imported lazily, to keep the Socket.IO client out of the first screen's bundle.
  const [client, { code, obj }] = await Promise.all([
    import('./socketClient').catch(() => undefined),
    ServiceApi.getSocketUrl({}, { silent: true }),
  ]);
  if (urlRequest !== request) return;
  urlRequest = undefined;
  if (socket?.connected) return;
  const [url, path] = [text(obj?.url), text(obj?.path) ?? ''];
  if (client && code === '200' && url && address !== url + path) {
    closeSocket();
    socket = attachHandlers(client.connect(url, path));
    address = url + path;
  } else if (!socket) pushesStopped();
  // The client doesn't try again when the server has closed the connection.
  else if (!socket.active) socket.connect();
  findServerIn(RETRY_MS);
}

function setConnected(connected: boolean) {
  setInternetSucc(connected);
  emitMsg('cloud_connection_change');
}

export const useCloudConnected = () => useBusValue(['cloud_connection_change'], () => isInternetSucc);

function attachHandlers(client: Socket) {
  client.on('connect', () => {
    endRetry();
    setConnected(true);
    // Without a home there is no registration to start the catch-up.
    if (getHomeId()) regSocket();
    else catchUp();
  });
  client.on('disconnect', onDisconnect);
  client.on('connect_error', onDisconnect);
  client.on('regOk', onRegistered);
  client.on('regErr', onRefused);
  client.on('reReg', regSocket);
  client.on('change_remote_addr', () => {
    closeSocket();
    initSocket();
  });
  client.onAny(
    (event: string, payload: unknown) => void handlePush(event, payload, registeredHomeId !== '' && registeredHomeId !== getHomeId()),
  );
  return client;
}

function onDisconnect() {
  setConnected(false);
  endRegistering();
  unregister();
  registeredHomeId = '';
  if (!socket) return;
  // The client sends its buffer on the next connect, however late and before the registration. That is fine only for click logs.
  socket.sendBuffer = socket.sendBuffer.filter(({ data }) => data?.[0] === 'clickLog').slice(-MAX_BUFFERED_CLICK_LOGS);
  findServerIn(LOST_MS);
}

/** Replaces the connection, which may have died silently, without waiting for a scheduled retry. */
export function reconnectSocket() {
  socket?.disconnect().connect();
  void findServer();
}

export function closeSocket() {
  endRetry();
  socket?.off().offAny().disconnect();
  socket = urlRequest = undefined;
  address = '';
  onDisconnect();
}

export const isRegistered = () => marker !== undefined;

/** Resolves once pushes arrive, or after `limit` ms. At once if the channel isn't even opening. */
export async function whenRegistered(limit: number) {
  if (!isRegistered() && (socket || urlRequest)) await waitFor({ on: 'cloud_registered', until: () => true, limit });
}

function unregister() {
  marker = undefined;
  pushesStopped();
}

function endRegistering() {
  clearTimeout(registering);
  registering = undefined;
}

/** Registers the phone for the current home, one registration at a time. */
export function regSocket() {
  const [homeId, token] = [getHomeId(), getToken()];
  if (registering || !homeId || !token || !socket?.connected) return;
  requestedHomeId = homeId;
  pushesStopped();
  socket.emit('reg', { token, homeId, deviceId: host.installId(), ts: Date.now(), appType: host.os === 'ios' ? 1 : 0, ver: '1.0' });
  registering = setTimeout(() => {
    endRegistering();
    if (requestedHomeId !== getHomeId()) regSocket();
  }, REGISTERING_MS);
}

function onRefused() {
  endRegistering();
  if (requestedHomeId !== getHomeId()) return regSocket();
  askForHome();
  refused.schedule(() => isRegistered() || regSocket());
}

function onRegistered(payload: unknown) {
  endRegistering();
  registeredHomeId = requestedHomeId;
  if (requestedHomeId !== getHomeId()) return regSocket();
  marker = typeof payload === 'string' ? payload : '';
  refused.reset();
  emitMsg('cloud_registered');
  pushesResumed();
  sendQueuedCommands(emitCommand);
}

/** Call it when the home or the login has changed. Queued commands were meant for the old one and are dropped. */
export function registerAnew() {
  clearCommandQueue();
  unregister();
  regSocket();
}

const emitCommand = ({ event, payload }: Command) => void socket?.emit(event, payload);

/** Resolves to whether the command was sent, at once or within the time for which it may wait. */
export async function sendToCloud(command: Command, silent = false) {
  if (socket && isRegistered()) {
    emitCommand(command);
    return true;
  }
  const sent = queueCommand(command, silent);
  regSocket();
  if (!socket && !silent) warnOfQueuedCommands();
  return sent;
}

/** Reports a page view, with its public parameters only. While reconnecting, the client buffers it. */
export function sendClickLog(page: string, params?: object) {
  if (page) socket?.emit('clickLog', { page, params: publicParams(page, params), ts: Date.now() });
}

/** Diagnostics for an error report. With `test` it first emits `test_connect`. */
export function getCloudSocketInfo(test = false) {
  let errorMsg = '';
  try {
    if (test) socket?.emit('test_connect', { deviceId: host.installId() });
  } catch (error) {
    errorMsg = JSON.stringify(String(error));
  }
  return {
    socket: socket ? 1 : 0,
    socketHomeId: marker ?? '',
    serverSocketConnect: isInternetSucc,
    registering: registering !== undefined,
    homeId: getHomeId(),
    errorMsg,
  };
}
