import type { Examples } from './example';

export const aqara: Examples<'aqara'> = {
  getFP2ConfigDTO: { mapArea: [{ key: 'area1', keyName: 'Area 1', areaName: 'Sofa', enable: true }] },
};
