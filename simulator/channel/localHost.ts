import type { FastifyInstance } from 'fastify';
import { WebSocketServer, type WebSocket } from 'ws';
import { text } from '../cloud/handler';
import { fieldsIn } from '../fields';
import { withPicturesAt } from '../outside/media';
import { asSent } from '../quirks/wire';
import type { Simulation } from '../simulation';
import { newSecret, type Home } from '../world';
import { LIFETIME_MS, takeControl, takeScene } from './commands';

function parse(frame: string) {
  try {
    return fieldsIn(JSON.parse(frame));
  } catch {
    return {};
  }
}

const wired = (home: Home) => home.devices.filter((device) => device.cDevId);
const statusOf = (values: object) => Object.entries(values).map(([funNo, funVal]: [string, unknown]) => ({ funNo, funVal }));

/** The local host of every home that has devices on one. All listen on the home's own port, and tell homes apart by their tokens. */
export function serveLocalHosts(app: FastifyInstance, simulation: Simulation) {
  const { world, operator } = simulation;
  const sockets = new WebSocketServer({ noServer: true });
  const registrations = new Map<WebSocket, Home>();
  const hosts = new WeakMap<WebSocket, string | undefined>();
  /** By how much a phone's clock is ahead of ours. Its first frame with a time tells, which follows the registration. */
  const ahead = new WeakMap<WebSocket, number>();
  const tokens = new Map<string, string>();
  const tokenOf = (homeId: string) => tokens.get(homeId) ?? tokens.set(homeId, newSecret()).get(homeId);
  const send = (socket: WebSocket, cmd: string, fields: object) =>
    socket.send(withPicturesAt(hosts.get(socket), JSON.stringify(asSent(simulation, { cmd, ...fields }))));

  /** What a phone's search of the home network would find. */
  app.post('/outside/hosts', ({ hostname, port }) =>
    world.homes
      .filter((home) => operator.channels.local && wired(home).length > 0)
      .map(({ homeId }) => ({ homeId, ip: hostname, port: port ?? 80, token: tokenOf(homeId), ver: '1.0' })),
  );

  function register(socket: WebSocket, homeId: string, token: unknown) {
    const home = world.homes.find((each) => each.homeId === homeId && token === tokenOf(homeId));
    operator.log.add('registration', { channel: 'local', homeId, outcome: home ? 'ok' : 'refused' });
    if (home) registrations.set(socket, home);
    else registrations.delete(socket);
    send(socket, 'regResult', { result: home ? 'success' : 'fail' });
  }

  /** Whether a command was too long on its way. Without a time it counts. */
  function isLate(socket: WebSocket, { cmd, ts }: Record<string, unknown>) {
    if (ts === undefined) return false;
    if (!ahead.has(socket)) ahead.set(socket, Number(ts) - Date.now());
    const age = Date.now() + ahead.get(socket)! - Number(ts);
    if (cmd === 'syncDevStatus' || !(age > LIFETIME_MS)) return false;
    operator.log.add('tooLate', { channel: 'local', event: cmd, age });
    // Or the phone's clock was set back since. It connects anew, which tells its time.
    socket.close();
    return true;
  }

  function onFrame(socket: WebSocket, frame: Record<string, unknown>) {
    if (isLate(socket, frame)) return;
    const home = registrations.get(socket);
    const arrival = { simulation, channel: 'local' as const, home };
    const devices = home ? wired(home) : [];
    if (frame.cmd === 'reg') register(socket, text(frame.homeId), frame.token);
    if (frame.cmd === 'triggerScene') takeScene(arrival, text(frame.sceneId));
    if (frame.cmd === 'ctrlDev') takeControl(arrival, devices.find(({ cDevId }) => cDevId === text(frame.cDevId))?.deviceId ?? '', frame);
    if (frame.cmd === 'syncDevStatus' && home)
      send(socket, 'syncDevStatusResult', { devStatus: devices.map(({ cDevId, values }) => ({ cDevId, status: statusOf(values) })) });
  }

  app.server.on('upgrade', (request, line, head) => {
    if (request.url !== '/') return;
    if (!operator.channels.local) return void line.destroy();
    sockets.handleUpgrade(request, line, head, (socket) => {
      hosts.set(socket, request.headers.host);
      socket.on('message', (frame: Buffer) => onFrame(socket, parse(frame.toString())));
      socket.on('close', () => registrations.delete(socket));
      socket.on('error', () => socket.terminate());
    });
  });

  simulation.onAnnounce((homeId, event, payload) => {
    if (event !== 'deviceFunChange') return;
    const { deviceId, funs } = fieldsIn(payload);
    for (const [socket, home] of registrations) {
      const cDevId = home.homeId === homeId && home.devices.find((device) => device.deviceId === deviceId)?.cDevId;
      if (cDevId) for (const value of statusOf(fieldsIn(funs))) send(socket, 'devStatusNotify', { cDevId, ...value });
    }
  });

  return {
    /** The home of each registered phone. */
    phones: () => [...registrations.values()].map(({ homeId }) => homeId),
    dropAll() {
      for (const socket of sockets.clients) socket.terminate();
    },
  };
}
