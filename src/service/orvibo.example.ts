import type { Examples } from './example';

export const orvibo: Examples<'orvibo'> = {
  getSelfDefineFuns: { funs: [{ funName: 'Fan on', funNo: 'custom', funVal: '1' }] },
};
