import { once } from 'node:events';
import { connect, createServer, type AddressInfo, type Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

/**
 * The network between one phone and a simulated home, for tests and measurements: the phone is given this `url` in place of the home's.
 * The home hands out its channels' addresses as it was reached, so they pass here too.
 */
export async function openLine(homeUrl: string) {
  const sockets = new Set<Socket>();
  const dead = new WeakSet<Socket>();
  const channels = new WeakSet<Socket>();
  /** The simulated phone's own system talks to the app here, which no network can silence. */
  const system = new WeakSet<Socket>();
  /** Channels that a phone began to open in the silence. */
  const opening = new WeakMap<Socket, Promise<void>>();
  let state: 'up' | 'down' | 'silent' = 'up';
  let lag = { answers: 0, pushes: 0, outgoing: 0 };
  let underWay = 0;
  let lastTraffic = 0;

  /** In order, as TCP does it. */
  function carry(from: Socket, to: Socket, delay: () => number) {
    let last = Promise.resolve();
    const pass = (step: () => void) => {
      const due = Date.now() + delay();
      underWay++;
      last = last.then(async () => {
        await opening.get(from);
        if (due > Date.now()) await sleep(due - Date.now());
        if (!dead.has(from)) step();
        underWay--;
        lastTraffic = Date.now();
      });
    };
    sockets.add(from.setNoDelay());
    if (state === 'silent') dead.add(from);
    from.on('data', (bytes) => pass(() => to.write(bytes)));
    from.on('error', () => {});
    from.on('close', () => {
      sockets.delete(from);
      pass(() => to.end());
    });
  }

  /** A phone repeats the first packet of a connection after 1, 3, 7 and 15 s, until one comes through. */
  async function open(phone: Socket) {
    for (let wait = 1000; state === 'silent' && !phone.destroyed; wait *= 2) await sleep(wait);
    if (phone.destroyed) dead.add(phone);
  }

  const server = createServer((phone) => {
    if (state === 'down') return void phone.destroy();
    const home = connect(Number(new URL(homeUrl).port), '127.0.0.1');
    phone.once('data', (bytes) => {
      const request = bytes.toString();
      if (!/^upgrade: websocket/im.test(request)) return;
      if (request.startsWith('GET /outside/phone')) {
        for (const end of [phone, home]) {
          system.add(end);
          dead.delete(end);
        }
        return;
      }
      channels.add(phone).add(home);
      if (state !== 'silent') return;
      for (const end of [phone, home]) dead.delete(end);
      opening.set(phone, open(phone));
    });
    carry(phone, home, () => lag.outgoing);
    carry(home, phone, () => (channels.has(phone) ? lag.pushes : lag.answers));
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');

  function cut() {
    state = 'down';
    for (const socket of sockets) socket.destroy();
  }

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    /** Both ends notice at once. */
    cut,
    /** Nothing passes and neither end is told. The channels that are open stay dead for good. */
    silence: () => {
      state = 'silent';
      for (const socket of sockets) if (!system.has(socket)) dead.add(socket);
    },
    /** As a phone does when its network returns, it ends the dead connections that it kept for requests. */
    restore() {
      state = 'up';
      for (const socket of sockets) if (dead.has(socket) && !channels.has(socket)) socket.destroy();
    },
    /** Milliseconds on the way. With slow `answers`, pushes overtake what was true before them. */
    delay: (ms: Partial<typeof lag> = {}) => void (lag = { answers: 0, pushes: 0, outgoing: 0, ...ms }),
    /** For how many milliseconds nothing has been on its way. */
    quietFor: () => (underWay > 0 ? 0 : Date.now() - lastTraffic),
    close() {
      cut();
      server.close();
    },
  };
}
