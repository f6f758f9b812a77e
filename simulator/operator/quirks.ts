import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { setQuirks } from '../quirks';
import type { Simulation } from '../simulation';
import { operatorCall, reject } from './call';

export function serveQuirks(app: FastifyInstance, { world }: Simulation) {
  operatorCall(app, 'quirks', ({ quirks }) => {
    try {
      setQuirks(world, text(quirks));
    } catch (error) {
      reject((error as Error).message);
    }
    return [...world.quirks];
  });
}
