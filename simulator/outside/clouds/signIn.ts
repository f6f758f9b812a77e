// The sign-in pages of outside clouds.
import type { FastifyInstance } from 'fastify';
import type { Context } from '../../cloud/context';
import type { Simulation } from '../../simulation';
import { originalOf, stateOf } from '../../state';
import { newSecret, type Home, type World } from '../../world';
import { webPage } from '../webPage';
import { accountAt, link } from './accounts';

const HTML = 'text/html; charset=utf-8';
const BASE = '/outside/clouds';

const signInsOf = stateOf((_world: World): { state: string; home: Home; prefix: string }[] => []);

/** The vehicle cloud's codes that nobody has used yet. As at a real one, whoever holds a code can link its account. */
export const vehicleCodesOf = stateOf((_world: World) => new Set<string>());

export function signInUrl(context: Context, prefix: string) {
  const signIns = signInsOf(context.world);
  const home = originalOf(context.home);
  const known = signIns.find((each) => each.home === home && each.prefix === prefix);
  const state = known?.state ?? newSecret();
  if (!known) signIns.push({ state, home, prefix });
  return `${context.origin}${BASE}/signIn?state=${state}`;
}

const postSuccess = `<script>window.ReactNativeWebView ? ReactNativeWebView.postMessage('authSucc') : parent.postMessage('authSucc', '*')</script>`;

/** A phone's web view sees the address by itself. In a browser the page has to tell it. */
const postAddress = `<script>parent.postMessage({ loadedAddress: location.href }, '*')</script>`;

const expired = webPage('Sign in', '<p>This sign-in has expired.</p>');

type Asked = { Querystring: { state?: string } };

export function serveCloudSignIn(app: FastifyInstance, simulation: Simulation) {
  const { world } = simulation;
  const find = (state?: string) => signInsOf(world).find((each) => each.state === state);

  app.get<Asked>(`${BASE}/signIn`, ({ query }, reply) => {
    const signIn = find(query.state);
    if (!signIn) return reply.type(HTML).send(expired);
    const form = `<form action="${BASE}/allow"><input type="hidden" name="state" value="${signIn.state}"><button>Allow</button></form>`;
    return reply.type(HTML).send(webPage(accountAt(signIn.home, signIn.prefix).name, `<p>Velquarin asks to use your devices.</p>${form}`));
  });

  app.get<Asked>(`${BASE}/allow`, ({ query }, reply) => {
    const signIn = find(query.state);
    if (!signIn) return reply.type(HTML).send(expired);
    if (signIn.prefix === 'tesla') {
      const code = newSecret();
      vehicleCodesOf(world).add(code);
      return reply.redirect(`${BASE}/redirected?code=${code}&state=${signIn.state}`);
    }
    link(simulation, signIn.home, signIn.prefix);
    return reply.type(HTML).send(webPage('Linked', `<p>You can go back to the app.</p>${postSuccess}`));
  });

  app.get(`${BASE}/redirected`, (_request, reply) => reply.type(HTML).send(webPage('Signed in', postAddress)));
}
