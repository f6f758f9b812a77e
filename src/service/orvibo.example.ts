import type { Examples } from './example';

export const orvibo: Examples<'orvibo'> = {
  getSelfDefineFuns: { funs: [] },
};
