import type { FastifyInstance } from 'fastify';
import { flag } from '../cloud/handler';
import { answerManners, mannersOf } from '../music/host';
import type { Simulation } from '../simulation';
import { findDevice, numberFrom, operatorCall, reject } from './call';

export function serveMusic(app: FastifyInstance, { world }: Simulation) {
  operatorCall(app, 'music', ({ deviceId, answers = 'fine', refusesQueue, localSongs = 45 }) =>
    Object.assign(mannersOf(findDevice(world, deviceId).device), {
      answers: answerManners.find((each) => each === answers) ?? reject(`answers must be one of ${answerManners.join(', ')}.`),
      refusesQueue: flag(refusesQueue),
      localSongs: numberFrom(0, localSongs, 'localSongs'),
    }),
  );
}
