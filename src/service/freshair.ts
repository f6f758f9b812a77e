import { form, get, is, json } from './row';

export const freshair = {
  getFreshAirConfigDTO: get('/freshair/getConfigDTO', 'deviceId', { result: 'plain', cache: 'getFreshAirConfigDTO' }),
  getFreshAirAiDetail: get('/freshair/getAiDetail', 'deviceId', { result: 'plain' }),
  setFreshAirAiMode: form('/freshair/setAiMode', 'deviceId mode'),
  getFreshAirAiModeConfigDTO: get('/freshair/getAiModeConfigDTO', 'deviceId mode', {
    result: 'plain',
    cache: 'getFreshAirAiModeConfigDTO',
    loading: true,
  }),
  getFreshAirAiModeForm: get('/freshair/getAiModeForm', 'deviceId mode id', { result: 'plain', cache: 'getFreshAirAiModeForm' }),
  submitFreshAirAiModeForm: json('/freshair/submitAiModeForm', '', { body: is<unknown> }),
  setFreshAirAiModeCurId: form('/freshair/setAiModeCurId', 'deviceId modeId mode'),
  delFreshAirAiMode: form('/freshair/delAiMode', 'id'),
  setFreshAirAiModeBindDevice: form('/freshair/setAiModeBindDevice', 'deviceId mode fun configDeviceIds'),
  freshairGetAiModeBindDeviceSelectList: get('/freshair/getAiModeBindDeviceSelectList', 'deviceId fun mode', { result: 'reply' }),
};
