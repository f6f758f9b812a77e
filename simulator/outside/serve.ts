import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { giveTicket } from '../cloud/tickets';
import type { Simulation } from '../simulation';

type Asked = { Body: { state?: unknown; nonce?: unknown; user?: unknown } | undefined };

/** What the WeChat app and Apple's sheet answer on a phone. It is always the same person, unless `user` names another. */
export function serveOutside(app: FastifyInstance, { world, apple }: Simulation) {
  app.post<Asked>('/outside/wechat/authorize', ({ body }) => ({
    code: giveTicket(world, 'authorize', 'wechat', text(body?.user) || 'wechat-user'),
    state: text(body?.state),
  }));

  app.get('/outside/vehicle/_ak/:host', () => "On a phone, the app of the vehicle's maker would pair a virtual key here.");

  app.post<Asked>('/outside/apple/authorize', ({ body }) => {
    const user = text(body?.user) || 'apple-user';
    return { user, identityToken: apple.identityToken(user, text(body?.nonce)) };
  });
}
