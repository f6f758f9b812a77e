import type { Examples } from './example';

export const thinkhome: Examples<'thinkhome'> = {
  getThinkHomeDevices: { devices: [{ uuid: 'hub-1', name: 'Hub', canSplit: true }] },
};
