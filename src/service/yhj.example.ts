import type { Examples } from './example';

export const yhj: Examples<'yhj'> = {
  getDevices: { needAuth: false, lst: [{ uuid: 'heater-1', name: 'Water heater' }] },
};
