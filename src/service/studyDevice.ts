import { form, get, is } from './row';

/** A key of a learning remote. */
export type LearnedFunction = {
  funName?: string;
  /** The function under which it is sent. */
  funNo?: string;
  /** Its code, which also identifies it. */
  funVal?: string;
  /** 1 once it is learned. */
  valStatus?: number;
};

const keyChange = { answer: is<{ funVal?: string }>, changes: 'learnedKeys' } as const;

export const studyDevice = {
  getCommonFunList: get('/studyDevice/getCommonFunList', 'deviceId', {
    cache: 'studyDevice_getCommonFunList',
    answer: is<{ list?: LearnedFunction[]; canAdd?: boolean }>,
  }),
  getCommonFunUnit: get('/studyDevice/getCommonFunUnit', 'deviceId funVal', { answer: is<LearnedFunction> }),
  studyCommonFun: form('/studyDevice/studyCommonFun', 'deviceId funName startStudy funVal', keyChange),
  saveCommonFun: form('/studyDevice/saveCommonFun', 'deviceId funName funVal', keyChange),
  delCommonFun: form('/studyDevice/delCommonFun', 'deviceId funVal', { changes: 'learnedKeys' }),
};
