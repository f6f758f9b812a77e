import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { takeOn } from '../habits';
import type { Simulation } from '../simulation';
import { operatorCall, reject } from './call';

export function serveHabits(app: FastifyInstance, { world }: Simulation) {
  operatorCall(app, 'habits', ({ habits }) => {
    try {
      takeOn(world, text(habits));
    } catch (error) {
      reject((error as Error).message);
    }
    return [...world.habits];
  });
}
