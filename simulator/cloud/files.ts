import type { FastifyInstance } from 'fastify';
import type { Simulation } from '../simulation';
import { newSecret, type World } from '../world';
import type { Context } from './context';
import { refuse } from './refuse';

export function keepFile(world: World, type: string, bytes: Uint8Array) {
  const fileId = newSecret();
  world.files.push({ fileId, type, base64: Buffer.from(bytes).toString('base64') });
  return fileId;
}

/** By the bytes that each format begins with. */
const pictureTypes = { ffd8ff: 'image/jpeg', '89504e47': 'image/png', '47494638': 'image/gif', '52494646': 'image/webp' };

/** Keeps an uploaded picture, given as Base64, and refuses anything else. */
export function keepPicture(world: World, base64: string) {
  const bytes = Buffer.from(base64, 'base64');
  const type = Object.entries(pictureTypes).find(([start]) => bytes.toString('hex', 0, 4).startsWith(start))?.[1];
  return keepFile(world, type ?? refuse('This is not a picture.', '图片格式不正确'), bytes);
}

export const fileUrl = ({ origin }: Context, fileId: string | undefined) => (fileId ? `${origin}/files/${fileId}` : '');

export function serveFiles(app: FastifyInstance, { world }: Simulation) {
  app.get<{ Params: { fileId: string } }>('/files/:fileId', (request, reply) => {
    const file = world.files.find(({ fileId }) => fileId === request.params.fileId);
    return file ? reply.type(file.type).send(Buffer.from(file.base64, 'base64')) : reply.callNotFound();
  });
}
