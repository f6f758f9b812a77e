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

const code = { answer: is<{ funVal?: string }> };

export const studyDevice = {
  getCommonFunList: get('/studyDevice/getCommonFunList', 'deviceId', {
    cache: 'studyDevice_getCommonFunList',
    answer: is<{ list?: LearnedFunction[]; canAdd?: boolean }>,
  }),
  getCommonFunUnit: get('/studyDevice/getCommonFunUnit', 'deviceId funVal', { answer: is<LearnedFunction> }),
  studyCommonFun: form('/studyDevice/studyCommonFun', 'deviceId funName startStudy funVal', code),
  saveCommonFun: form('/studyDevice/saveCommonFun', 'deviceId funName funVal', code),
  delCommonFun: form('/studyDevice/delCommonFun', 'deviceId funVal'),
};
