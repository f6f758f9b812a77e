import type { Socket } from 'socket.io-client';
import { getHomeId, getToken } from '../account/session';
import { app } from '../app';
import { emitMsg } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { setCloudConnected, isInternetSucc } from '../globals';
import { expectReport } from '../home/refresh';
import { waitFor } from '../loading/waitFor';
import { logEvent } from '../log';
import { text } from '../request/readers';
import { ServiceApi } from '../request/ServiceApi';
import { atRandomWithin, createBackoff } from './backoff';
import { askForHome, catchUp, pushesResumed, pushesStopped, setMissedPushes } from './catchUp';
import { clearCommandQueue, queueCommand, sendQueuedCommands } from './commandQueue';
import { sendQueuedToLocalHost } from './local';
import { replaceLost } from './lostCommands';
import { publicParams } from './publicParams';
import { handlePush } from './pushes';
import type { Command } from './send';
import { watchServer } from './watchServer';

const RETRY_MS = 10_000;
/** The client reconnects by itself. If it hasn't succeeded after this time, the push server may have moved. */
const LOST_MS = 5000;
const REGISTERING_MS = 2000;
const MAX_BUFFERED_CLICK_LOGS = 100;

let socket: Socket | undefined;
let watch: ReturnType<typeof watchServer> | undefined;
/** Where `socket` connects to. */
let address = '';
/** Identifies the pending request for the address. */
let urlRequest: object | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;

/**
 * Ends a connection that the server doesn't greet, for the client itself would wait for 45 s. A server that has too much to do gets more time at
 * each attempt, or no phone would ever reach it.
 */
const greeting = createBackoff({ firstMs: 10_000, longestMs: 60_000 });

/** The payload of the last `regOk`. Undefined while the phone isn't registered for the current home. */
let registrationMarker: string | undefined;
let registering: ReturnType<typeof setTimeout> | undefined;
/** If the home is still there, the service may have refused the registration by mistake. */
const afterRefusal = createBackoff({ firstMs: 10_000, longestMs: 300_000 });
const afterNoAnswer = createBackoff({ firstMs: 300, longestMs: 60_000 });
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
  retry ??= setTimeout(() => void findServer(), atRandomWithin(ms));
}

function endRetry() {
  clearTimeout(retry);
  retry = undefined;
}

/** Requests the push server's address, and connects to it. A connection that stands is left alone. */
export async function findServer() {
  endRetry();
  const request = (urlRequest = {});
  // Imported lazily, to keep the Socket.IO client out of the first screen's bundle. While a browser still waits for it in a network that
  // has gone, this import fails with that one.
  const load = () => import('./socketClient');
  const [client, { code, obj }] = await Promise.all([
    load()
      .catch(load)
      .catch(() => undefined),
    ServiceApi.getSocketUrl({}, { silent: true }),
  ]);
  if (urlRequest !== request) return;
  urlRequest = undefined;
  if (socket?.connected) return;
  const url = text(obj?.url);
  const path = text(obj?.path) ?? '';
  if (client && code === '200' && url && address !== url + path) {
    if (address) logEvent('The push server has moved.');
    closeSocket();
    socket = attachHandlers(client.connect(url, path));
    address = url + path;
  } else if (!socket) {
    pushesStopped();
    setMissedPushes(true);
  }
  // The client doesn't try again when the server has closed the connection.
  else if (!socket.active) socket.connect();
  findServerIn(RETRY_MS);
}

function setConnected(connected: boolean) {
  setCloudConnected(connected);
  emitMsg('cloud_connection_change');
}

export const useCloudConnected = () => useBusValue(['cloud_connection_change'], () => isInternetSucc);

/**
 * `disconnect` doesn't close a connection that is still opening. A browser opens only one at a time to a server, so after a silent gap the
 * next ones would wait behind it for minutes.
 */
const dropAttempt = (client: Socket) => void client.io.engine.transport.close();

function attachHandlers(client: Socket) {
  watch = watchServer(client, () => {
    logEvent('The push server no longer answers.');
    reconnectSocket();
  });
  client.io.on('open', () => greeting.schedule(reconnectSocket));
  client.on('connect', () => {
    greeting.cancel();
    greeting.reset();
    endRetry();
    setConnected(true);
    // Without a home there is no registration to start the catch-up.
    if (getHomeId()) regSocket();
    else catchUp();
  });
  client.on('disconnect', (reason) => {
    // The app's own doing needs no line.
    if (reason !== 'io client disconnect') logEvent(`The push channel has closed: ${reason}.`);
    onDisconnect();
  });
  client.on('connect_error', () => {
    dropAttempt(client);
    onDisconnect();
  });
  client.on('regOk', onRegistered);
  client.on('regErr', onRefused);
  client.on('reReg', () => {
    // This may be its answer to a command that came too late, and that it has dropped.
    watch?.fail();
    regSocket();
  });
  client.on('change_remote_addr', () => {
    logEvent('The push server has moved: it said so itself.');
    closeSocket();
    initSocket();
  });
  client.onAny(
    (event: string, payload: unknown) => void handlePush(event, payload, registeredHomeId !== '' && registeredHomeId !== getHomeId()),
  );
  return client;
}

function onDisconnect() {
  greeting.cancel();
  setConnected(false);
  endRegistering();
  unregister();
  registeredHomeId = '';
  watch?.fail();
  if (!socket) return;
  setMissedPushes(true);
  // The client sends its buffer on the next connect, however late and before the registration. That is fine only for click logs.
  socket.sendBuffer = socket.sendBuffer.filter(({ data }) => data?.[0] === 'clickLog').slice(-MAX_BUFFERED_CLICK_LOGS);
  findServerIn(LOST_MS);
}

/** Replaces the connection, which may have died silently, without waiting for a scheduled retry. */
export function reconnectSocket() {
  // One that hasn't been greeted yet ends without an event, and its timer would cut off the next one.
  greeting.cancel();
  if (socket) {
    dropAttempt(socket.disconnect());
    socket.connect();
  }
  void findServer();
}

export function closeSocket() {
  endRetry();
  if (socket) dropAttempt(socket.off().offAny().disconnect());
  socket = urlRequest = undefined;
  address = '';
  onDisconnect();
}

export const isRegistered = () => registrationMarker !== undefined;

/** Resolves once pushes arrive, or after `timeout` ms. At once if the channel isn't even opening. */
export async function whenRegistered(timeout: number) {
  if (!isRegistered() && (socket || urlRequest)) await waitFor({ on: 'cloud_registered', until: () => true, timeout });
}

function unregister() {
  registrationMarker = undefined;
  pushesStopped();
}

function endRegistering() {
  clearTimeout(registering);
  registering = undefined;
}

/** Registers the phone for the current home, one registration at a time. */
export function regSocket() {
  const homeId = getHomeId();
  const token = getToken();
  if (registering || !homeId || !token || !socket?.connected) return;
  requestedHomeId = homeId;
  pushesStopped();
  socket.emit('reg', { token, homeId, deviceId: app.installId(), ts: Date.now(), appType: app.os === 'ios' ? 1 : 0, ver: '1.0' });
  watch?.expectAnswer();
  registering = setTimeout(() => {
    endRegistering();
    if (requestedHomeId !== getHomeId()) regSocket();
    else afterNoAnswer.schedule(registerIfNot);
  }, REGISTERING_MS);
}

function onRefused() {
  endRegistering();
  if (requestedHomeId !== getHomeId()) return regSocket();
  logEvent('The push server has refused the registration.');
  askForHome();
  afterRefusal.schedule(registerIfNot);
}

const registerIfNot = () => isRegistered() || regSocket();

function onRegistered(payload: unknown) {
  endRegistering();
  registeredHomeId = requestedHomeId;
  if (requestedHomeId !== getHomeId()) return regSocket();
  registrationMarker = typeof payload === 'string' ? payload : '';
  afterRefusal.reset();
  afterNoAnswer.reset();
  logEvent('Registered for the pushes of the home.');
  emitMsg('cloud_registered');
  pushesResumed();
  sendQueuedToLocalHost();
  sendQueuedCommands(emitCommand);
}

/** Call it when the home or the login has changed. Queued commands were meant for the old one and are dropped. */
export function registerAnew() {
  clearCommandQueue();
  watch?.forget();
  unregister();
  setMissedPushes(false);
  regSocket();
}

async function emitCommand(command: Command, silent: boolean) {
  socket?.emit(command.event, command.payload);
  if (command.event === 'changeDeviceFun') expectReport(command.payload);
  return !!(await watch?.hasArrived(command, silent));
}

/** Resolves to whether the command has reached the service. Without a registration it waits in a queue for a while. */
export async function sendToCloud(command: Command, silent = false) {
  if (socket && isRegistered()) return emitCommand(command, silent);
  // Whoever is told of a failure taps again. A gate that has obeyed by then would turn back. So the message comes only with the end of the
  // wait, also if the last search for the server has failed: the next one begins now, and the phone may just have found its network.
  const sent = queueCommand(command, silent);
  // One message is enough for both.
  if (!silent) replaceLost(command);
  initSocket();
  regSocket();
  return sent;
}

/** Reports a page view, with its public parameters only. While reconnecting, the client buffers it. */
export function sendClickLog(page: string, params?: object) {
  if (!page) return;
  socket?.emit('clickLog', { page, params: publicParams(page, params), ts: Date.now() });
  // The page that the user now looks at should follow the home. So this finds out whether the line is dead.
  if (socket?.connected) watch?.expectAnswer();
}

/** Diagnostics for an error report. With `test` it first emits `test_connect`. */
export function getCloudSocketInfo(test = false) {
  let errorMsg = '';
  try {
    if (test) socket?.emit('test_connect', { deviceId: app.installId() });
  } catch (error) {
    errorMsg = JSON.stringify(String(error));
  }
  return {
    socket: socket ? 1 : 0,
    socketHomeId: registrationMarker ?? '',
    serverSocketConnect: isInternetSucc,
    registering: registering !== undefined,
    homeId: getHomeId(),
    errorMsg,
  };
}
