// Taps, lost commands, slow devices, late answers, dying lines and the local host in any order: what holds after every such story?
// It plays the same stories each time. Many others: `STORIES=50000 npx vitest run src/core/channel/stories`
import fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { startPhone } from '../testing/startPhone';

/** A lamp whose brightness follows its switch, and which never tells its colour, and a blind. They are one device here. */
const FUNS = ['switch', 'bright', 'temp', 'position'] as const;
const DEVICES = ['obeys', 'obeys slowly', 'misses it', 'refuses it'] as const;
const PLACES = ['cloud', 'host'] as const;
const STATES = ['up', 'cut', 'silent', 'stalled'] as const;
type Fun = (typeof FUNS)[number];
type Place = (typeof PLACES)[number];
type Tap = { device: (typeof DEVICES)[number]; hold: boolean; at: number; failures: number; hasArrived?: true; isUnsure?: true };
type Frame = { cmd: string; homeId: string; funNo: Fun; funVal: string; ts: number };

/** What can happen. Each group comes as often as the others. */
const groups: Record<string, () => unknown>[] = [
  Object.fromEntries(
    FUNS.flatMap((fun) =>
      DEVICES.flatMap((device) => [
        [`a tap sets ${fun}, and the device ${device}`, () => choose(fun, device, false)],
        [`a slider sets ${fun}, and the device ${device}`, () => choose(fun, device, true)],
      ]),
    ),
  ),
  Object.fromEntries([30, 1000, 4000, 15_000].map((ms) => [`${ms} ms pass`, () => pass(ms)])),
  Object.fromEntries(
    PLACES.flatMap((place) => STATES.map((state) => [`the line to the ${place} is ${state}`, () => setLine(place, state)])),
  ),
  {
    'the lamp is dimmed elsewhere': dimElsewhere,
    'the lamp is dimmed elsewhere while the phone is cut off'() {
      const before = { ...lines };
      for (const place of PLACES) setLine(place, 'cut');
      dimElsewhere();
      Object.assign(lines, before);
    },
  },
  {
    'the app loads the values': () => void phone.refreshDeviceAllVal(),
    'the app comes back': () => reconnect(() => phone.wakeChannels(10_000)),
    'the phone changes its network': () =>
      reconnect(() => phone.networkChanged({ type: 'wifi', isConnected: true, details: { ipAddress: next() } })),
    'the app shows another home'() {
      latest = {};
      phone.setHomeId('other');
    },
    'the app shows this home': () => phone.setHomeId('h'),
    'values come at once': () => (valuesTake = 0),
    'values come late': () => (valuesTake = 3000),
    'values never come': () => (valuesTake = Infinity),
  },
];
const steps: Record<string, () => unknown> = Object.assign({}, ...groups);
const story = fc.array(fc.oneof(...groups.map((group) => fc.constantFrom(...Object.keys(group)))), { maxLength: 12, size: 'max' });

/** Stories that once went wrong, and that chance seldom tells. */
const examples: Parameters<typeof play>[] = [
  [
    true,
    41,
    [
      '15000 ms pass',
      'the line to the host is stalled',
      'a tap sets bright, and the device obeys',
      '1000 ms pass',
      '1000 ms pass',
      '1000 ms pass',
      'a tap sets position, and the device obeys',
      '1000 ms pass',
      '1000 ms pass',
      '1000 ms pass',
      'the line to the host is up',
    ],
  ],
  [false, 41, ['4000 ms pass', 'a tap sets switch, and the device obeys', 'a tap sets switch, and the device obeys slowly']],
  [false, 907, ['15000 ms pass', '15000 ms pass', '4000 ms pass', 'a tap sets switch, and the device obeys']],
  [
    false,
    41,
    [
      '15000 ms pass',
      'a tap sets switch, and the device obeys slowly',
      'values come late',
      'the lamp is dimmed elsewhere',
      '4000 ms pass',
      'the lamp is dimmed elsewhere while the phone is cut off',
      '1000 ms pass',
      'the lamp is dimmed elsewhere while the phone is cut off',
    ],
  ],
  [
    false,
    907,
    [
      '4000 ms pass',
      'the line to the cloud is silent',
      'the line to the cloud is up',
      '15000 ms pass',
      '15000 ms pass',
      '1000 ms pass',
      'a tap sets switch, and the device obeys',
    ],
  ],
  [
    true,
    41,
    [
      'the line to the host is cut',
      'a tap sets switch, and the device obeys slowly',
      '1000 ms pass',
      '1000 ms pass',
      'a tap sets switch, and the device misses it',
      'the line to the host is up',
    ],
  ],
];

/** Plays a story, waits until all is quiet, and compares. */
async function play(hasHost: boolean, lag: number, told: string[]) {
  connections.clear();
  const bright = next();
  values = { switch: bright, bright, temp: next(), position: next() };
  [latest, wrongs, lags.cloud] = [{}, [], lag];
  setLine('host', 'up');
  phone.setHostControlStatus('h', hasHost);
  phone.setHomeId('h');
  phone.loadStoredHome();
  const end = phone.startChannels();
  disturbedAt = Date.now();
  for (const step of told) {
    if (!/ pass$|sets/.test(step)) disturbedAt = Date.now();
    await steps[step]!();
    // Nobody does two things at the same moment.
    await pass(1);
  }
  // The local host may stay away.
  setLine('cloud', 'up');
  valuesTake = 0;
  phone.setHomeId('h');
  await pass(90_000);
  for (const [fun, made] of Object.entries(latest))
    if (made && !made.hasArrived && !made.isUnsure && made.failures === failures()) wrongs.push(`${fun} was lost without a message`);
  const found = { shown: shown(), isUnreachable: phone.isUnreachable('d'), wrongs };
  disturbedAt = Date.now();
  end();
  phone.setHomeId('');
  await pass(65_000);
  expect({ ...found, timers: vi.getTimerCount() }).toEqual({ shown: values, isUnreachable: false, wrongs: [], timers: 0 });
}

test('after any story the screen shows how the home is', { timeout: 3_600_000 }, async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.stubGlobal('fetch', playedFetch);
  vi.stubGlobal('WebSocket', PlayedSocket);
  // The client for browsers, because the one for Node has sockets of its own.
  const { default: io } = await vi.importActual<{ default: unknown }>('socket.io-client/dist/socket.io.js');
  vi.doMock('socket.io-client', () => ({ io }));
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  vi.spyOn(console, 'info').mockReturnValue();
  const startGetHostIp = () => void setTimeout(() => phone.initLocalSocket({ homeId: 'h', ip: '192.168.1.2', port: 80, token: 't' }), 100);
  phone = await startPhone({ url: 'https://service.example', load, bridges: { HostBridge: { startGetHostIp, stopGetHostIp: ignore } } });
  await import('./socketClient');
  await phone.setToken('t');
  phone.addListener('home_change', () => void phone.openMainPage().catch(ignore));
  const { STORIES } = process.env;
  const runs = { numRuns: Number(STORIES ?? 500), seed: STORIES ? undefined : 1, examples };
  await fc.assert(fc.asyncProperty(fc.boolean(), fc.constantFrom(41, 907), story, play), runs);
});

// The phone, and what it talks to: a home with its service and its local host, and the lines to them.

const load = async () => ({
  ...(await import('./channels')),
  ...(await import('./firstLoad')),
  ...(await import('./local')),
  ...(await import('../home/control')),
  ...(await import('../home/refresh')),
  ...(await import('../home/start')),
  ...(await import('../home/unreachable')),
  ...(await import('../home/values')),
  ...(await import('../request/toDeclaredType')),
});
let phone: Awaited<ReturnType<typeof startPhone<Awaited<ReturnType<typeof load>>>>>;
const shown = (): Record<string, string> => phone.getDeviceFunValMap('d');
const failures = () => phone.screen.toasts.filter(({ text }) => /control_failed|answer_lost/.test(text)).length;

const ignore = () => {};
/** How the home is. */
let values: Record<string, string> = {};
/** By the value that was chosen: each is chosen only once. */
const taps = new Map<string, Tap>();
/** By function: the last choice, unless something else has changed it since. */
let latest: Partial<Record<string, Tap>> = {};
let wrongs: string[] = [];
let refusedAt = 0;
/** When something has last happened to the lines, the app or the home. */
let disturbedAt = 0;
/** How long the service takes to tell all values, in ms. */
let valuesTake = 0;
let push: (event: string, payload: object) => void = ignore;
let notify: (frame: object) => void = ignore;
let count = 0;
const next = () => String(++count);

// Odd times, because fake timers run what is due at the same time without a break.
const CUT_MS = 7;
const lags = { cloud: 41, host: 23 };
const lines: Record<Place, (typeof STATES)[number]> = { cloud: 'up', host: 'up' };
const connections = new Set<{ place: Place; isAlive: boolean; onCut: () => void; held: (() => void)[] }>();

/** With `hold`, as a slider does it, nothing else may be shown until the device has obeyed. */
function choose(funNo: Fun, device: Tap['device'], hold: boolean) {
  if (phone.getHomeId() !== 'h') return;
  const value = next();
  const made: Tap = { device, hold, at: Date.now(), failures: failures() };
  const isSteady = lines.cloud === 'up' && made.at > disturbedAt + 30_000;
  taps.set(value, made);
  latest[funNo] = made;
  if (funNo === 'switch') latest.bright = made;
  const seen = funNo === 'switch' ? [{ funNo: 'bright', value, hold: true, storeOnly: true } as const] : [];
  void phone.applyWrites('d', [...seen, { funNo, value, hold }]).sent.then((sent) => {
    if (!sent && isSteady && disturbedAt < made.at) wrongs.push(`${funNo} has failed without a reason`);
    // The local host is trusted for some seconds.
    if (sent && !made.hasArrived && !phone.isLocalRegistered()) wrongs.push(`${funNo} counts as sent, but was lost`);
  });
}

/** The local host may have what it hasn't answered yet: a slow device says nothing at first. So nobody is told that it has failed. */
function reconnect(step: () => void) {
  for (const tap of Object.values(latest)) if (tap && phone.isLocalRegistered()) tap.isUnsure = true;
  step();
}

function dimElsewhere() {
  delete latest.bright;
  change({ bright: next() });
}

/** The home gets a command. */
function take({ funNo, funVal, ts }: Frame, place: Place) {
  const tap = taps.get(funVal)!;
  // It came too late.
  if (Date.now() - ts > 5000) return place === 'cloud' && push('reReg', {});
  tap.hasArrived = true;
  // The message may be about a tap that was lost with an earlier connection.
  const isOther = (other: Tap) => !other.hasArrived && other.at > tap.at - 5000 && other.at < disturbedAt && tap.at > disturbedAt;
  if (failures() > tap.failures && ![...taps.values()].some(isOther))
    wrongs.push(`${funNo} was carried out after a message that it failed`);
  function react() {
    if (tap.device === 'misses it') return;
    if (tap.device === 'refuses it') {
      refusedAt = Date.now();
      return place === 'cloud' && push('app_control_cb', { code: '9', errorMsg: 'Jammed' });
    }
    const funs: Record<string, string> = funNo === 'switch' ? { switch: funVal, bright: funVal } : { [funNo]: funVal };
    // A refusal doesn't name its command, so all are taken back for a moment.
    const isPending = failures() === tap.failures && tap.at > refusedAt + 2000;
    // Without a hold, what somebody else has chosen may be shown meanwhile, but not what this user has chosen just before.
    const isGone = (value = '') => value !== funVal && (tap.hold || (taps.get(value)?.at ?? 0) > disturbedAt + 1000);
    const hasGone = Object.keys(funs).some((fun) => latest[fun] === tap && isGone(shown()[fun]));
    if (isPending && hasGone) wrongs.push(`${funNo} was shown as before until the device obeyed`);
    change(funs);
  }
  if (funNo === 'temp') react();
  else setTimeout(react, tap.device === 'obeys slowly' ? 4000 : 100);
}

function change(funs: Record<string, string>) {
  Object.assign(values, funs);
  if ('temp' in funs) return;
  push('deviceFunChange', { deviceId: 'd', funs });
  for (const [funNo, funVal] of Object.entries(funs)) notify({ cmd: 'devStatusNotify', cDevId: 'c', funNo, funVal });
}

async function pass(ms: number) {
  let isOver = false;
  setTimeout(() => (isOver = true), ms);
  while (!isOver) {
    await new Promise((resolve) => setImmediate(resolve));
    vi.advanceTimersToNextTimer();
  }
}

/**
 * Opens a connection. What is on its way to the home when it dies is lost. What comes from the cloud then still arrives. If the line has only
 * stalled, all that it was given arrives once it is up again, though the phone may have given up by then.
 */
function connect(place: Place, onOpen: () => void, onCut: () => void) {
  let isClosed = false;
  let heardAt = 0;
  function end() {
    if (heardAt === Date.now()) setTimeout(end, 1);
    else onCut();
  }
  const connection = { place, isAlive: lines[place] === 'up' || lines[place] === 'stalled', onCut: end, held: [] as (() => void)[] };
  const toHome = (deliver: () => void) =>
    void setTimeout(() => {
      if (lines[place] === 'stalled') connection.held.push(deliver);
      else if (connection.isAlive) deliver();
    }, lags[place]);
  function toPhone(deliver: () => void, ms = 0) {
    function arrive() {
      if (lines[place] === 'stalled') return connection.held.push(arrive);
      if (isClosed || !(connection.isAlive || place === 'cloud')) return;
      heardAt = Date.now();
      deliver();
    }
    if (connection.isAlive) setTimeout(arrive, lags[place] + ms);
  }
  connections.add(connection);
  toHome(() => isClosed || onOpen());
  if (lines[place] === 'cut') setTimeout(end, CUT_MS);
  return { toHome, toPhone, isAlive: () => connection.isAlive, close: () => void (isClosed = true) };
}

function setLine(place: Place, state: (typeof STATES)[number]) {
  lines[place] = state;
  if (state === 'stalled') return;
  for (const connection of connections) {
    if (connection.place !== place || !connection.isAlive) continue;
    const held = connection.held.splice(0);
    if (state === 'up') {
      for (const deliver of held) deliver();
      continue;
    }
    connection.isAlive = false;
    if (state === 'cut') setTimeout(connection.onCut, CUT_MS);
  }
}

/** What the service answers about this home, and about the other, which is empty. */
const answers: Record<string, (isHere: boolean) => unknown> = {
  '/app/main/getSocketUrl': () => ({ url: 'ws://push.example' }),
  '/app/main/getMainPageInfoV2': (isHere) => ({ homeId: isHere ? 'h' : 'other', homeSyncTime: { device: 1, scene: 1 } }),
  '/app/device/getAllDeviceList': (isHere) => (isHere ? [{ uuid: 'd', cDevId: 'c', supportLocal: true }] : []),
  '/app/device/getAllDeviceFunValMap': (isHere) => (isHere ? { d: values } : {}),
};

const playedFetch = (url: string, { signal, headers }: { signal: AbortSignal; headers: { homeId: string } }) =>
  new Promise((resolve, reject) => {
    const { pathname, searchParams } = new URL(url);
    const ms = pathname.endsWith('FunValMap') ? valuesTake : 0;
    function answer() {
      if (ms === Infinity) return reject(new Error('The service is in trouble.'));
      const obj = searchParams.get('page') === '2' ? [] : (answers[pathname]?.(headers.homeId === 'h') ?? []);
      const text = JSON.stringify({ code: '200', obj });
      connection.toPhone(() => resolve(new Response(text)), ms);
    }
    const connection = connect('cloud', answer, reject);
    signal.addEventListener('abort', reject);
  });

/** The push channel, to which a real Socket.IO client talks, and the local host. */
class PlayedSocket {
  static readonly OPEN = 1;
  readyState = 0;
  onopen = ignore;
  onerror = ignore;
  onclose = ignore;
  onmessage: (event: { data: string }) => void = ignore;
  private readonly line;
  private greetedAt = 0;
  constructor(url: string) {
    this.line = connect(
      url.includes('push.example') ? 'cloud' : 'host',
      () => this.open(url),
      () => [this.onerror(), this.onclose()],
    );
  }
  private open(url: string) {
    this.readyState = PlayedSocket.OPEN;
    this.onopen();
    if (!url.includes('push.example')) return;
    this.tell({ sid: '1', upgrades: [], pingInterval: 25_000, pingTimeout: 20_000 }, '0');
    this.pingLater();
  }
  private readonly pingLater = () => setTimeout(() => this.line.toPhone(() => this.onmessage({ data: '2' })), 25_000);
  private readonly tell = (frame: object, prefix = '') => this.line.toPhone(() => this.onmessage({ data: prefix + JSON.stringify(frame) }));
  private readonly push = (event: string, payload: unknown) => this.tell([event, payload], '42');
  close() {
    if (this.greetedAt > disturbedAt && this.line.isAlive()) wrongs.push('a connection was given up without a reason');
    this.line.close();
  }
  send = (text: string) => this.line.toHome(() => this.hear(text));

  private hear(text: string) {
    const [, prefix, json] = /^(\d*\/?\w*,?)(.*)$/.exec(text)!;
    const frame = json && JSON.parse(json);
    if (prefix === '40') {
      this.greetedAt = Date.now();
      this.tell({ sid: '1' }, '40');
    } else if (prefix === '40/alive,') this.tell({}, '44/alive,');
    else if (prefix === '3') this.pingLater();
    else if (frame[0] === 'changeDeviceFun') take(frame[1], 'cloud');
    else if (frame[0] === 'reg') {
      this.push('regOk', '');
      push = frame[1].homeId === 'h' ? this.push : ignore;
    } else if (frame.cmd === 'ctrlDev') take(frame, 'host');
    else if (frame.cmd === 'syncDevStatus') {
      const status = Object.entries(values).map(([funNo, funVal]) => ({ funNo, funVal }));
      this.tell({ cmd: 'syncDevStatusResult', devStatus: [{ cDevId: 'c', status }] });
    } else if (frame.cmd === 'reg') {
      this.tell({ cmd: 'regResult', result: 'success' });
      notify = this.tell;
    }
  }
}
