import type { FastifyInstance } from 'fastify';
import { flag } from '../cloud/handler';
import { answerManners, mannersOf } from '../music/host';
import { report } from '../device/control';
import { accounts, codeOf } from '../music/upkeep/account';
import type { Simulation } from '../simulation';
import { findDevice, numberFrom, operatorCall, reject } from './call';

export function serveMusic(app: FastifyInstance, simulation: Simulation) {
  const { world } = simulation;

  // Signing in confirms the code that the host shows. Some hosts notice that only when they are asked.
  operatorCall(app, 'musicAccount', ({ deviceId, signedIn }) => {
    const { home, device } = findDevice(world, deviceId);
    const account = accounts[device.pageType] ?? reject('This host has no account at a music service.');
    codeOf(device).isConfirmed = flag(signedIn);
    if (device.pageType === 'backaudio_new' || !flag(signedIn))
      report(simulation, home, device, flag(signedIn) ? account.signedIn : account.signedOut);
    return {};
  });

  operatorCall(app, 'music', ({ deviceId, answers = 'fine', refusesQueue, localSongs = 45 }) =>
    Object.assign(mannersOf(findDevice(world, deviceId).device), {
      answers: answerManners.find((each) => each === answers) ?? reject(`answers must be one of ${answerManners.join(', ')}.`),
      refusesQueue: flag(refusesQueue),
      localSongs: numberFrom(0, localSongs, 'localSongs'),
    }),
  );
}
