import type { Socket } from 'socket.io-client';
import { setInternetSucc, isInternetSucc } from '../globals';
import { host } from '../host';
import { publicParams } from './publicParams';
import { ServiceApi } from '../request/ServiceApi';
import { getHomeId, getToken } from '../account/session';
import { catchUp, pushesResumed, pushesStopped } from './catchUp';
import { clearCommandQueue, queueCommand, takeQueuedCommands, warnOfQueuedCommands } from './commandQueue';
import { hearPush } from './pushes';
import type { Command } from './send';

const RETRY_MS = 10_000;
const REGISTERING_MS = 2000;
const MAX_BUFFERED_CLICK_LOGS = 100;

let socket: Socket | undefined;
/** The address request that is under way. */
let asking: object | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;

/** What the service answered to the registration; nothing while it doesn't know this phone in the current home. */
let marker: string | undefined;
let registering: ReturnType<typeof setTimeout> | undefined;
let askedHome = '';
/** Whose pushes come over this connection: after a switch, for a moment still the old home's. */
let pushingHome = '';

/** Opens the channel without waiting for it, and says whether it is there or on its way already. */
export function initSocket() {
  if (socket || asking) return true;
  void open();
  return false;
}

async function open() {
  clearTimeout(retry);
  const mine = (asking = {});
  // The first screen doesn't wait for the client's code.
  const [client, { code, obj }] = await Promise.all([
    import('./socketClient').catch(() => undefined),
    ServiceApi.getSocketUrl({}, { silent: true }),
  ]);
  if (asking !== mine) return;
  asking = undefined;
  if (client && code === '200' && obj?.url) return void (socket = listenTo(client.connect(obj.url, obj.path ?? '')));
  pushesStopped();
  retry = setTimeout(initSocket, RETRY_MS);
}

function listenTo(fresh: Socket) {
  fresh.on('connect', () => {
    setInternetSucc(true);
    // Without a home there is no registration to start the catch-up.
    if (getHomeId()) regSocket();
    else catchUp();
  });
  fresh.on('disconnect', dropped);
  fresh.on('connect_error', dropped);
  fresh.on('regOk', registered);
  fresh.on('reReg', regSocket);
  fresh.on('change_remote_addr', () => {
    closeSocket();
    initSocket();
  });
  fresh.onAny((event: string, payload: unknown) => void hearPush(event, payload, pushingHome !== '' && pushingHome !== getHomeId()));
  return fresh;
}

function dropped() {
  setInternetSucc(false);
  endRegistering();
  unregister();
  pushingHome = '';
  if (!socket) return;
  // The client sends its buffer on the next connect, however late and before the registration. That is fine only for click logs.
  socket.sendBuffer = socket.sendBuffer.filter(({ data }) => data?.[0] === 'clickLog').slice(-MAX_BUFFERED_CLICK_LOGS);
  // It comes back by itself, unless the service has sent it away.
  clearTimeout(retry);
  if (!socket.active) retry = setTimeout(reconnectSocket, RETRY_MS);
}

/** Gives up the connection, which may be dead without a word, and makes a new one now, whatever wait is running. */
export function reconnectSocket() {
  if (!socket) return void open();
  socket.disconnect().connect();
  clearTimeout(retry);
}

export function closeSocket() {
  clearTimeout(retry);
  socket?.off().offAny().disconnect();
  socket = asking = undefined;
  dropped();
}

export const isRegistered = () => marker !== undefined;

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
  askedHome = homeId;
  pushesStopped();
  socket.emit('reg', { token, homeId, deviceId: host.installId(), ts: Date.now(), appType: host.os === 'ios' ? 1 : 0, ver: '1.0' });
  registering = setTimeout(() => {
    endRegistering();
    if (askedHome !== getHomeId()) regSocket();
  }, REGISTERING_MS);
}

function registered(answer: unknown) {
  endRegistering();
  pushingHome = askedHome;
  if (askedHome !== getHomeId()) return regSocket();
  marker = typeof answer === 'string' ? answer : '';
  pushesResumed();
  for (const command of takeQueuedCommands()) sendToCloud(command);
}

/** Home or login has changed. What waits was meant for the old one. */
export function registerAnew() {
  clearCommandQueue();
  unregister();
  regSocket();
}

export function sendToCloud(command: Command) {
  if (socket && isRegistered()) return void socket.emit(command.event, command.payload);
  queueCommand(command);
  regSocket();
  if (!socket) warnOfQueuedCommands();
}

/** Reports that a page was opened. Of its parameters only the public ones leave the phone. */
export function sendClickLog(page: string, params?: object) {
  if (page) socket?.emit('clickLog', { page, params: publicParams(page, params), ts: Date.now() });
}

/** For an error report. With `test` the service hears from this phone first. */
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
