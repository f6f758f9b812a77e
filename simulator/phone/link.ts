import { setTimeout as pause } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import { WebSocketServer, type WebSocket } from 'ws';
import type { Simulation } from '../simulation';
import { takeCall } from './calls';
import type { FromPage, ToPage } from './messages';
import type { Phone } from './phone';
import { phoneNameIn, phoneOf } from './phones';

const LONGEST_WAIT_MS = 5000;

function connect(phone: Phone, socket: WebSocket, seen: number) {
  const send = (message: ToPage) => socket.send(JSON.stringify(message));
  // A page that has outlived an earlier run of the simulated home may be ahead of this one.
  phone.pages.set(socket, Math.min(seen, phone.lastBroadcast));
  phone.isStarting = false;
  for (const message of phone.broadcasts) if (message.number > seen) send(message);
  send({ kind: 'state', state: phone.state, number: phone.lastBroadcast });
  phone.on('broadcast', send);

  socket.on('message', (frame: Buffer) => {
    try {
      const message = JSON.parse(frame.toString()) as FromPage;
      if (message.kind === 'seen') phone.pages.set(socket, message.number);
      else void takeCall(phone, message, send);
    } catch {
      socket.terminate();
    }
  });
  socket.on('error', () => socket.terminate());
  socket.on('close', () => {
    phone.off('broadcast', send);
    phone.pages.delete(socket);
  });
}

/** The WebSocket between a page and its phone. It stands for calls inside the phone, so no simulated network cuts it. */
export function serveLink(app: FastifyInstance, simulation: Simulation) {
  const sockets = new WebSocketServer({ noServer: true });
  app.server.on('upgrade', (request, line, head) => {
    const seen = /^\/outside\/phone\?seen=(\d+)$/.exec(request.url ?? '')?.[1];
    if (!seen) return;
    sockets.handleUpgrade(request, line, head, (socket) =>
      connect(phoneOf(simulation, phoneNameIn(request.headers)), socket, Number(seen)),
    );
  });
  app.addHook('preClose', async () => {
    sockets.close();
    for (const socket of sockets.clients) socket.terminate();
  });
}

/** Resolves once the phone's pages have taken in all broadcasts so far, so that a test's next step meets the new state. */
export async function delivered(phone: Phone) {
  const wanted = phone.lastBroadcast;
  const end = Date.now() + LONGEST_WAIT_MS;
  const isPending = () => phone.isStarting || [...phone.pages.values()].some((seen) => seen < wanted);
  while (isPending() && Date.now() < end) await pause(10);
  // The page was closed before it connected.
  if (isPending()) phone.isStarting = false;
}
