import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { manners } from '../device/commands';
import type { Simulation } from '../simulation';
import { findDevice, operatorCall, reject } from './call';

export function serveCommands(app: FastifyInstance, { world }: Simulation) {
  operatorCall(app, 'commands', ({ deviceId, manner = 'fine', refusedKey }) => {
    findDevice(world, deviceId).device.commands = {
      manner: manners.find((each) => each === manner) ?? reject(`manner must be one of ${manners.join(', ')}.`),
      refusedKey: text(refusedKey) || undefined,
    };
  });
}
