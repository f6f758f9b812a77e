import type { Server as HttpServer } from 'node:http';
import type { Duplex } from 'node:stream';
import { Server, type Socket } from 'socket.io';
import { text } from '../cloud/handler';
import { withoutSecrets } from '../operator/log';
import { withPicturesAt } from '../outside/media';
import type { Simulation } from '../simulation';
import { membershipOf } from '../world';
import { fieldsIn, takeControl, takeScene } from './commands';

export const PUSH_PATH = '/push';

type Registration = { token: string; homeId: string };

/** The cloud's push channel. */
export function servePush(server: HttpServer, simulation: Simulation) {
  const { world, operator } = simulation;
  const registrations = new Map<Socket, Registration>();
  const io = new Server(server, {
    path: PUSH_PATH,
    transports: ['websocket'],
    serveClient: false,
    // The local host's connections arrive on the same port.
    destroyUpgrade: false,
    allowRequest: (_request, answer) => answer(null, operator.channels.cloud),
  });

  const lines = new Set<Duplex>();
  server.on('upgrade', ({ url }, line) => {
    if (url?.startsWith(PUSH_PATH)) lines.add(line.on('close', () => lines.delete(line)));
  });

  /** Asked at every use: a login can end, and a member be removed, while the connection stands. */
  function homeOf(registration: Registration | undefined) {
    const session = world.sessions.find(({ token }) => token === registration?.token);
    const home = world.homes.find(({ homeId }) => homeId === registration?.homeId);
    return session && home && membershipOf(home, session.memberId) ? home : undefined;
  }

  io.on('connection', (socket) => {
    const on = (event: string, hear: (sent: Record<string, unknown>) => void) => socket.on(event, (sent: unknown) => hear(fieldsIn(sent)));
    const arrival = () => ({ simulation, channel: 'cloud' as const, home: homeOf(registrations.get(socket)) });
    const tell = (refusal: object) => socket.emit('app_control_cb', JSON.stringify(refusal));

    on('reg', ({ token, homeId }) => {
      const asked = { token: text(token), homeId: text(homeId) };
      const home = homeOf(asked);
      operator.log.add('registration', { channel: 'cloud', homeId: asked.homeId, outcome: home ? 'ok' : 'refused' });
      if (home) registrations.set(socket, asked);
      else registrations.delete(socket);
      socket.emit(home ? 'regOk' : 'regErr', asked.homeId);
    });
    on('changeDeviceFun', (sent) => takeControl(arrival(), text(sent.deviceId), sent, tell));
    on('triggerScene', ({ sceneId }) => takeScene(arrival(), text(sceneId), tell));
    on('clickLog', ({ page, params }) => operator.log.add('click', { channel: 'cloud', page: text(page), params: withoutSecrets(params) }));
    on('test_connect', ({ deviceId }) => operator.log.add('test', { channel: 'cloud', deviceId: text(deviceId) }));
    socket.on('disconnect', () => registrations.delete(socket));
  });

  /** To the phones of a home, or without one to every phone that is connected. Gives how many it reached. */
  function push(homeId: string | undefined, event: string, payload: unknown) {
    const hears = (registration?: Registration) =>
      // Who has lost the home is still told so.
      registration && registration.homeId === homeId && (event === 'home_auth_modify' || homeOf(registration));
    const sockets = [...io.sockets.sockets.values()].filter((socket) => !homeId || hears(registrations.get(socket)));
    const told = typeof payload === 'object' ? JSON.stringify(payload) : (payload ?? '');
    for (const socket of sockets) socket.emit(event, typeof told === 'string' ? withPicturesAt(socket.handshake.headers.host, told) : told);
    return sockets.length;
  }

  simulation.onAnnounce(push);

  return {
    push,
    /** The home of each registered phone. */
    phones: () => [...registrations.values()].map(({ homeId }) => homeId),
    /** As a broken line does it: phones that are sent away wouldn't come back by themselves. */
    dropAll() {
      for (const line of lines) line.destroy();
    },
  };
}
