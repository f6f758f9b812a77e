import { get, is } from './row';

/** A tunable light's range of colour temperature, and how far its ends may be moved. In kelvin. */
export type LightConfigDTO = {
  minTemp?: number;
  maxTemp?: number;
  minLimitTemp?: number;
  maxLimitTemp?: number;
  canSetTempRange?: boolean;
};

export const light = {
  getLightConfigDTO: get('/light/getLightConfigDTO', 'deviceId', { answer: is<LightConfigDTO> }),
};
