import type { Examples } from './example';

export const pad: Examples<'pad'> = {
  getPadConfigDTO: {},
};
