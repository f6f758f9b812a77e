import type { FastifyInstance } from 'fastify';
import { DAY } from '../cloud/calendar';
import type { Simulation } from '../simulation';
import { now } from '../world';
import { numberFrom, operatorCall, reject } from './call';

/** Every timer on the way runs, and the server answers nothing meanwhile. */
const LONGEST_STEP_DAYS = 31;

export function serveClock(app: FastifyInstance, { world, advanceClock }: Simulation) {
  operatorCall(app, 'clock', ({ advanceMs = 0 }) => {
    const ms = numberFrom(0, advanceMs, 'advanceMs');
    if (ms > LONGEST_STEP_DAYS * DAY) reject(`The clock moves at most ${LONGEST_STEP_DAYS} days at once.`);
    advanceClock(ms);
    return { now: now(world) };
  });
}
