import type { Server as HttpServer } from 'node:http';
import type { Duplex } from 'node:stream';
import { Server, type Socket } from 'socket.io';
import { homesSeenBy } from '../cloud/guests';
import { text } from '../cloud/handler';
import { clockOf } from '../cloud/late';
import { fieldsIn } from '../fields';
import { takeFault } from '../operator/faults';
import { withoutSecrets } from '../operator/log';
import { withPicturesAt } from '../outside/media';
import { asSent } from '../quirks/wire';
import type { Simulation } from '../simulation';
import { originalOf } from '../state';
import { deviceIn, sceneIn, type Home } from '../world';
import { LIFETIME_MS, takeControl, takeScene } from './commands';

export const PUSH_PATH = '/push';

type Registration = { token: string; homeId: string };

/** Whether a push is about a device or scene that a guest's view of the home leaves out. */
function isHiddenFrom(view: Home, { deviceId, sceneId }: Record<string, unknown>) {
  const isIn = (home: Home) => !!(deviceIn(home, text(deviceId)) ?? sceneIn(home, text(sceneId)));
  return view !== originalOf(view) && isIn(originalOf(view)) && !isIn(view);
}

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

  const sessionOf = (registration: Registration | undefined) => world.sessions.find(({ token }) => token === registration?.token);

  /** Asked at every use: a login can end, and a member be removed, while the connection stands. */
  function homeOf(registration: Registration | undefined) {
    const session = sessionOf(registration);
    return session && homesSeenBy(world, session).find(({ homeId }) => homeId === registration?.homeId);
  }

  io.on('connection', (socket) => {
    const on = (event: string, callback: (sent: Record<string, unknown>) => void) =>
      socket.on(event, (sent: unknown) => callback(fieldsIn(sent)));
    const arrival = () => ({ simulation, channel: 'cloud' as const, home: homeOf(registrations.get(socket)) });
    const sendRefusal = (refusal: object) => socket.emit('app_control_cb', JSON.stringify(refusal));

    /** By how much the phone's clock is ahead of ours. Its registration tells. */
    let ahead = 0;

    /** Hears a command, unless it was too long on its way. */
    function onCommand(event: string, carryOut: (sent: Record<string, unknown>) => void) {
      on(event, (sent) => {
        if (takeFault(simulation, `/${event}`)) return;
        // Without a time this is not a number, and the command is carried out.
        const age = Date.now() + ahead - Number(sent.ts);
        if (!(age > LIFETIME_MS)) return carryOut(sent);
        operator.log.add('tooLate', { channel: 'cloud', event, age });
        // Or the phone's clock was set back since. It registers anew, which tells its time and shows it how the home is.
        socket.emit('reReg');
      });
    }

    on('reg', ({ token, homeId, ts }) => {
      if (takeFault(simulation, '/reg')) return;
      ahead = Number(ts) - Date.now();
      const asked = { token: text(token), homeId: text(homeId) };
      const home = homeOf(asked);
      const session = sessionOf(asked);
      if (session) clockOf(session).ahead = ahead;
      operator.log.add('registration', { channel: 'cloud', homeId: asked.homeId, outcome: home ? 'ok' : 'refused' });
      if (home) registrations.set(socket, asked);
      else registrations.delete(socket);
      socket.emit(home ? 'regOk' : 'regErr', asked.homeId);
    });
    onCommand('changeDeviceFun', (sent) => takeControl(arrival(), text(sent.deviceId), sent, sendRefusal));
    onCommand('triggerScene', ({ sceneId }) => takeScene(arrival(), text(sceneId), sendRefusal));
    on('clickLog', ({ page, params }) => operator.log.add('click', { channel: 'cloud', page: text(page), params: withoutSecrets(params) }));
    on('test_connect', ({ deviceId }) => operator.log.add('test', { channel: 'cloud', deviceId: text(deviceId) }));
    socket.on('disconnect', () => registrations.delete(socket));
  });

  /** To the phones of a home, or without one to every phone that is connected. Gives how many it reached. */
  function push(homeId: string | undefined, event: string, payload: unknown) {
    const about = fieldsIn(payload);
    function receives(registration?: Registration) {
      if (registration?.homeId !== homeId) return false;
      // Also for a member who was just removed, whom the next check would leave out.
      if (event === 'home_auth_modify') return !about.memberId || about.memberId === sessionOf(registration)?.memberId;
      const home = homeOf(registration);
      return !!home && !isHiddenFrom(home, about);
    }
    const sockets = [...io.sockets.sockets.values()].filter((socket) => !homeId || receives(registrations.get(socket)));
    const message = typeof payload === 'object' ? JSON.stringify(asSent(simulation, payload)) : (payload ?? '');
    for (const socket of sockets)
      socket.emit(event, typeof message === 'string' ? withPicturesAt(socket.handshake.headers.host, message) : message);
    return sockets.length;
  }

  simulation.onAnnounce(push);

  return {
    push,
    /** The home of each registered phone. */
    phones: () => [...registrations.values()].map(({ homeId }) => homeId),
    /** Closes the lines of logins that have ended. A phone that asks for nothing, such as a tablet on the wall, notices it by that alone. */
    closeEnded() {
      for (const [socket, registration] of registrations) if (!sessionOf(registration)) socket.disconnect(true);
    },
    /** Cuts the lines. After a proper goodbye phones wouldn't connect again by themselves. */
    dropAll() {
      for (const line of lines) line.destroy();
    },
  };
}
