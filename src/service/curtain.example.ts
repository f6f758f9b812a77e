import type { Examples } from './example';

export const curtain: Examples<'curtain'> = {
  getCurtainExConfig: {},
};
