import { form, get, is, json } from './row';

export const aircon = {
  getAirConExConfig: get('/aircon/getAirConConfigDTOV2', 'deviceId', { result: 'plain', cache: 'getAirConExConfig' }),
  getAirConAiDetail: get('/aircon/getAirConAiDetail', 'deviceId', { result: 'plain' }),
  setAirConAiMode: form('/aircon/setAirConAiMode', 'deviceId mode'),
  getAirConAiModeConfigDTO: get('/aircon/getAirConAiModeConfigDTO', 'deviceId mode', {
    result: 'plain',
    cache: 'getAirConAiModeConfigDTO',
    loading: true,
  }),
  getAirConAiModeForm: get('/aircon/getAirConAiModeForm', 'deviceId mode id', { result: 'plain', cache: 'getAirConAiModeForm' }),
  submitAirConAiModeForm: json('/aircon/submitAirConAiModeForm', '', { body: is<unknown> }),
  copyAirConAiMode: json('/aircon/copyAirConAiMode', '?modeId', { body: is<unknown> }),
  setAirConAiModeCurId: form('/aircon/setAirConAiModeCurId', 'deviceId modeId mode'),
  delAirConAiMode: form('/aircon/delAirConAiMode', 'id'),
  setAirConAiModeBindDevice: form('/aircon/setAirConAiModeBindDevice', 'deviceId mode fun configDeviceIds,'),
  getAiModeEcoParamForm: get('/aircon/getAiModeEcoParamForm', 'modeId', { result: 'plain' }),
  saveAiModeEcoParamForm: json('/aircon/saveAiModeEcoParamForm', '', { body: is<unknown> }),
  getAirConAiModeBindDeviceSelectList: get('/aircon/getAirConAiModeBindDeviceSelectList', 'deviceId fun', { result: 'reply' }),
};
