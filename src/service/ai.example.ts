import type { Examples } from './example';

export const ai: Examples<'ai'> = {
  getSceneConfig: { showVariable: true, showMusicClip: true },
  getVariableList: { lst: [{ uuid: '901', name: 'Guests', varType: 1, currentVal: 'false' }] },
  getSceneTempList: { '1': 'Bright', '2': 'Cosy' },
  getSceneActionCategorySelectDTO: { showCall: true, callRemainNum: 20 },
};
