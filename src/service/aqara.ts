import { form, get, is } from './row';

/** `key` is also the function that tells whether somebody is in the region. `areaName` is the user's name for it. */
export type FP2Region = { key: string; keyName?: string; areaName?: string; enable?: boolean };

export const aqara = {
  getFP2ConfigDTO: get('/aqara/getFP2ConfigDTO', 'deviceId', { answer: is<{ mapArea?: FP2Region[] }> }),
  modifyFP2RegionName: form('/aqara/modifyFP2RegionName', 'deviceId key defineName enable', { changes: 'regions' }),
};
