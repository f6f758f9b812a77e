import type { Examples } from './example';

export const voice: Examples<'voice'> = {
  getNetDeviceList: { list: [{ uuid: 'HTG0001', name: 'Gateway' }] },
};
