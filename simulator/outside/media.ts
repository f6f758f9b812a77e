// Covers, posters and camera pictures.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';

const PICTURES = '/outside/pictures/';

/** Without an origin: a device's values are made before the home has one, and each phone may know it by another. */
export const pictureAt = (drawing: string) => `${PICTURES}${drawing}.svg`;

/** JSON on its way to a phone, its pictures at the host by which that phone has reached us. */
export const withPicturesAt = (host: string | undefined, json: string) => json.replaceAll(`"${PICTURES}`, `"http://${host}${PICTURES}`);

export function serveMedia(app: FastifyInstance) {
  app.addHook('onSend', async ({ host }, _reply, body) => (typeof body === 'string' ? withPicturesAt(host, body) : body));

  app.get<{ Params: { file: string } }>('/outside/pictures/:file', async ({ params: { file } }, reply) => {
    const drawing = /^[\w-]+\.svg$/.test(file) && (await readFile(join(__dirname, '../../src/img/art', file)).catch(() => {}));
    return drawing ? reply.type('image/svg+xml').send(drawing) : reply.callNotFound();
  });
}
