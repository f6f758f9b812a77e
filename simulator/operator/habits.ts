import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { readHabits } from '../habits';
import type { Simulation } from '../simulation';
import { operatorCall, reject } from './call';

export function serveHabits(app: FastifyInstance, { operator }: Simulation) {
  operatorCall(app, 'habits', ({ habits }) => {
    try {
      operator.habits = new Set(readHabits(text(habits)));
    } catch (error) {
      reject((error as Error).message);
    }
    return [...operator.habits];
  });
}
