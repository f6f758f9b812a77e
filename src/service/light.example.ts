import type { Examples } from './example';

export const light: Examples<'light'> = {
  getLightConfigDTO: { minTemp: 2700, maxTemp: 6500, minLimitTemp: 2000, maxLimitTemp: 7000, canSetTempRange: true },
};
