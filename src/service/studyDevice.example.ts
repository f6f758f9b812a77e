import type { Examples } from './example';

export const studyDevice: Examples<'studyDevice'> = {
  getCommonFunList: { list: [{ funName: 'Power', valStatus: 1, funVal: '1' }], canAdd: true },
  getCommonFunUnit: { funName: 'Power', valStatus: 1, funVal: '1' },
  studyCommonFun: { funVal: '2' },
  saveCommonFun: { funVal: '2' },
};
