// What the operator's calls share.
import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { deviceIn, type World } from '../world';

type Body = Record<string, unknown>;

/** Adds `POST /operator/<name>`. */
export function operatorCall(app: FastifyInstance, name: string, handle: (body: Body) => object | void) {
  app.post<{ Body: Body | undefined }>(`/operator/${name}`, ({ body }) => handle(body ?? {}) ?? {});
}

/** Ends the call with status 400. */
export function reject(message: string): never {
  throw Object.assign(new Error(message), { statusCode: 400 });
}

export const numberFrom = (least: number, value: unknown, name: string) =>
  Number.isFinite(Number(value)) && Number(value) >= least ? Number(value) : reject(`${name} must be a number from ${least}.`);

export function findDevice(world: World, deviceId: unknown) {
  for (const home of world.homes) {
    const device = deviceIn(home, text(deviceId));
    if (device) return { home, device };
  }
  return reject(`No home has the device "${text(deviceId)}".`);
}
