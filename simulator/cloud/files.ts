import type { FastifyInstance } from 'fastify';
import type { Simulation } from '../simulation';
import { newSecret, type World } from '../world';
import type { Context } from './context';

export function keepFile(world: World, type: string, bytes: Uint8Array) {
  const fileId = newSecret();
  world.files.push({ fileId, type, base64: Buffer.from(bytes).toString('base64') });
  return fileId;
}

export const fileUrl = ({ origin }: Context, fileId: string | undefined) => (fileId ? `${origin}/files/${fileId}` : '');

export function serveFiles(app: FastifyInstance, { world }: Simulation) {
  app.get<{ Params: { fileId: string } }>('/files/:fileId', (request, reply) => {
    const file = world.files.find(({ fileId }) => fileId === request.params.fileId);
    return file ? reply.type(file.type).send(Buffer.from(file.base64, 'base64')) : reply.callNotFound();
  });
}
