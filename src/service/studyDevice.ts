import { form, get } from './row';

export const studyDevice = {
  getCommonFunList: get('/studyDevice/getCommonFunList', 'deviceId', { cache: 'studyDevice_getCommonFunList' }),
  getCommonFunUnit: get('/studyDevice/getCommonFunUnit', 'deviceId funVal'),
  studyCommonFun: form('/studyDevice/studyCommonFun', 'deviceId funName startStudy funVal'),
  saveCommonFun: form('/studyDevice/saveCommonFun', 'deviceId funName funVal'),
  delCommonFun: form('/studyDevice/delCommonFun', 'deviceId funVal'),
};
