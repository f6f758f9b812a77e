// Web pages that scanned codes and links lead to.
import type { FastifyInstance } from 'fastify';
import type { Simulation } from '../simulation';
import { webPage } from './webPage';

const HTML = 'text/html; charset=utf-8';

const confirmButton = `<button onclick="window.ReactNativeWebView ? ReactNativeWebView.postMessage('scanCodeSuccess') : parent.postMessage('scanCodeSuccess', '*')">Confirm</button>`;

export function servePages(app: FastifyInstance, { world }: Simulation) {
  app.get<{ Querystring: { token?: string } }>('/appwap/scanAuthCode', ({ query }, reply) => {
    const isSignedIn = world.sessions.some(({ token }) => token === query.token);
    const body = isSignedIn ? `<p>A browser asks to sign in with your account.</p>${confirmButton}` : '<p>Scan this code with the app.</p>';
    return reply.type(HTML).send(webPage('Sign in on the web', body));
  });

  app.get<{ Querystring: { token?: string } }>('/outside/page', ({ query }, reply) => {
    const words = query.token ? 'It has received your token.' : 'It has received no token.';
    return reply.type(HTML).send(webPage("Somebody else's page", `<p>${words}</p>`));
  });

  app.get('/outside/capture', (_request, reply) =>
    reply.type(HTML).send(webPage('Captured by a camera', "<p>This page stands in for the camera cloud's photos and recordings.</p>")),
  );
}
