import type { Examples } from './example';

export const ai: Examples<'ai'> = {
  getVariableList: { lst: [{ uuid: '901', name: 'Guests', varType: 1, currentVal: 'false' }] },
  getSceneActionCategorySelectDTO: { showCall: true, callRemainNum: 20 },
};
