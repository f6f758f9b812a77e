import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';
import type { Simulation } from '../simulation';
import { pageOnPhone } from './phones';

const textTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
};
const packedTypes: Record<string, string> = {
  '.woff2': 'font/woff2',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
};

/** A digest of the content stands in the name of these files or of their folder: what is known under one never changes. */
const isHashed = (file: string) => /[.-]([0-9a-f]{8}|[0-9a-f]{32})((@\dx)?\.\w+$|\/)/.test(file);
const isBuilt = (path: string) => /^(_expo|assets|pictures)\//.test(path);

const zip = promisify(gzip);
const zipped = new Map<string, Buffer>();

async function zipOnce(file: string, content: Buffer) {
  const result = zipped.get(file) ?? (await zip(content));
  if (isHashed(file)) zipped.set(file, result);
  return result;
}

/** Serves a browser build under `/phone/`. What is no file is a route of the app, and gets its page, with the simulated phone's state if there is one. */
export const servePhone = (folder: string) => (app: FastifyInstance, simulation?: Simulation) => {
  const root = resolve(folder);
  const read = async (file: string) => (file.startsWith(root + sep) ? readFile(file).catch(() => undefined) : undefined);

  app.get('/phone', (_, reply) => reply.redirect('/phone/'));
  app.get<{ Params: { '*': string } }>('/phone/*', async (request, reply) => {
    const path = request.params['*'];
    let file = join(root, path);
    let content = await read(file);
    if (!content && !isBuilt(path)) content = await read((file = join(root, 'index.html')));
    if (!content) return reply.code(404).send('Not found');

    if (simulation && file === join(root, 'index.html')) {
      const { html, cookie } = pageOnPhone(simulation, request.headers, content.toString());
      content = Buffer.from(html);
      reply.header('set-cookie', cookie);
    }

    const textType = textTypes[extname(file)];
    reply.type(textType ?? packedTypes[extname(file)] ?? 'application/octet-stream');
    reply.header('cache-control', isHashed(file) ? 'public, max-age=31536000, immutable' : 'no-cache').header('vary', 'accept-encoding');
    if (!textType || !request.headers['accept-encoding']?.includes('gzip')) return reply.send(content);
    return reply.header('content-encoding', 'gzip').send(await zipOnce(file, content));
  });
};
