// Covers, posters and camera pictures, and the service of others that knows films.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';

const PICTURES = '/outside/pictures/';

/** Without an origin: a device's values are made before the home has one, and each phone may know it by another. */
export const pictureAt = (drawing: string) => `${PICTURES}${drawing}.svg`;

/** JSON on its way to a phone, its pictures at the host by which that phone has reached us. */
export const withPicturesAt = (host: string | undefined, json: string) => json.replaceAll(`"${PICTURES}`, `"http://${host}${PICTURES}`);

/** By the id that a player names. */
export const films: Record<string, { name: string; poster: string }> = {
  1: { name: 'The Long Coast', poster: pictureAt('poster-film') },
  11: { name: 'Low Tide', poster: pictureAt('cover-4') },
};

export function serveMedia(app: FastifyInstance) {
  app.addHook('onSend', async ({ host }, _reply, body) => (typeof body === 'string' ? withPicturesAt(host, body) : body));

  app.get<{ Params: { file: string } }>('/outside/pictures/:file', async ({ params: { file } }, reply) => {
    const drawing = /^[\w-]+\.svg$/.test(file) && (await readFile(join(__dirname, '../../src/img/art', file)).catch(() => {}));
    return drawing ? reply.type('image/svg+xml').send(drawing) : reply.callNotFound();
  });

  app.get<{ Querystring: { movieId?: string } }>('/outside/movies/mobile/movie/movieDetail', ({ query: { movieId = '' } }) => {
    const film = films[movieId];
    return { data: film && { id: movieId, name: film.name, smallPoster: film.poster } };
  });
}
