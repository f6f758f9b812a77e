import type { Examples } from './example';

export const dreame: Examples<'dreame'> = {
  getAllProperties: {},
  getProp: '0',
  syncRegionInfo: { regions: [{ areaId: '1', name: 'Kitchen' }] },
  getDeviceImg: '',
};
