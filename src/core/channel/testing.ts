// For tests in Node: a phone with both channels, connected to a simulated home through its own proxy (`line`).
import { setTimeout as delay } from 'node:timers/promises';
import { expect, onTestFinished, vi } from 'vitest';
import { WebSocket } from 'ws';
import { openLine } from '../../../simulator/line';
import { testHome } from '../../../simulator/testing';
import type { Home } from '../../../simulator/world';
import { operatorOf } from '../../../test/support/operator';
import { startPhone, type PhoneStore } from '../testing/startPhone';

// Node has no WebSocket of its own before version 22.
Object.assign(globalThis, { WebSocket });

/** The URLs being fetched. On a busy machine the proxy can be quiet while a phone is still about to send or read. */
const pendingRequests = new Set<{ url: unknown }>();
const realFetch = fetch;
globalThis.fetch = async (url, options) => {
  const request = { url };
  pendingRequests.add(request);
  try {
    return await realFetch(url, options);
  } finally {
    // Leaves time to read the body and to send a follow-up request.
    void delay(30).then(() => pendingRequests.delete(request));
  }
};

const hasPendingRequest = (origin: string) => [...pendingRequests].some(({ url }) => String(url).startsWith(`${origin}/app/`));

/** Polls for a result that arrives over a real connection, with a timeout that suits a busy machine. */
export const soon = <T>(read: () => T | Promise<T>) => expect.poll(read, { timeout: 8000, interval: 10 });

export async function liveHome() {
  const home = await testHome();
  const [family, villa] = home.world.homes;
  if (!family || !villa) throw new Error('A demo home is missing.');
  const logged = (kind: string) => home.simulation.operator.log.entries.filter((entry) => entry.kind === kind);
  const asked = (path: string) => logged('request').filter((entry) => entry.path === path).length;
  return { ...home, ...operatorOf(home.url), family, villa, logged, asked };
}

export type LiveHome = Awaited<ReturnType<typeof liveHome>>;

const load = async () => ({
  ...(await import('../home/control')),
  ...(await import('../home/devices')),
  ...(await import('../home/unreachable')),
  ...(await import('../home/rooms')),
  ...(await import('../home/saving')),
  ...(await import('../home/scenes')),
  ...(await import('../home/start')),
  ...(await import('../home/triggerScene')),
  ...(await import('../home/values')),
  ...(await import('../home/mainPage')),
  ...(await import('../home/rights')),
  ...(await import('./channels')),
  ...(await import('./cutOff')),
  ...(await import('./cloud')),
  ...(await import('./local')),
  ...(await import('./panel')),
  ...(await import('./catchUp')),
  ...(await import('./firstLoad')),
});

type Options = {
  /** Restarts the app on this store, without signing in. */
  store?: PhoneStore;
  /** Enables local control in every home. */
  local?: boolean;
  offline?: boolean;
};

/** Starts as the app does, and doesn't wait for the home to load. */
export async function startLivePhone(home: LiveHome, { store, local = false, offline = false }: Options = {}) {
  const line = await openLine(home.url);
  if (offline) line.cut();

  let searching: ReturnType<typeof setInterval> | undefined;
  async function search() {
    const answer = fetch(`${line.url}/outside/hosts`, { method: 'POST' }).then((hosts) => hosts.json());
    const hosts = (await answer.catch(() => [])) as Record<string, unknown>[];
    if (searching) hosts.forEach(phone.initLocalSocket);
  }
  const HostBridge = {
    startGetHostIp: () => void (searching ??= setInterval(() => void search(), 100)),
    stopGetHostIp() {
      clearInterval(searching);
      searching = undefined;
    },
  };
  const uploadLog = vi.fn<(milliseconds: string) => void>();
  const phone = await startPhone({ url: line.url, store, load, bridges: { HostBridge, ActivityBridge: { uploadLog } } });

  /** What the Home tab does. */
  async function loadHome() {
    if (phone.getToken()) await phone.openMainPage().catch(() => undefined);
  }

  if (!store) {
    await phone.signIn();
    for (const { homeId } of home.world.homes) phone.setHostControlStatus(homeId, local);
    phone.setHomeId(home.family.homeId);
  }
  phone.loadStoredHome();
  const endChannels = phone.startChannels();
  phone.addListener('home_change', () => void loadHome());
  void loadHome();

  /** Kills the app without saving, and returns a copy of its store. */
  function kill() {
    const kept = structuredClone(phone.store);
    endChannels();
    line.close();
    return kept;
  }
  onTestFinished(() => void kill());
  return { ...phone, line, uploadLog, kill };
}

export type LivePhone = Awaited<ReturnType<typeof startLivePhone>>;

/** Waits until the cloud channel is registered and no request is pending. */
export const settled = (phone: LivePhone) =>
  soon(() => phone.isRegistered() && !phone.isHomeStale() && !hasPendingRequest(phone.line.url) && phone.line.quietFor() > 50).toBe(true);

/** A phone that shows the family's home. */
export async function livePhone(home: LiveHome, options: Options = {}) {
  const phone = await startLivePhone(home, options);
  await soon(() => phone.getDeviceList().length).toBe(home.family.devices.length);
  if (options.local) await soon(phone.isLocalRegistered).toBe(true);
  await settled(phone);
  return phone;
}

/** A dimmable light that the home's local host can control. */
export function lampOf({ devices }: Home) {
  const lamp = devices.find(({ online, supportLocal, cDevId, values }) => online && supportLocal && cDevId && 'bright' in values);
  if (!lamp) throw new Error('This home has no such light.');
  return lamp;
}
