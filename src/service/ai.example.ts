import type { Examples } from './example';

export const ai: Examples<'ai'> = {
  getSceneActionCategorySelectDTO: { showCall: true, callRemainNum: 20 },
};
