import { form, get, is, json } from './row';

export const floorHeat = {
  getDOBindedDeviceList: get('/floorHeat/getDOBindedDeviceList', 'deviceId', { cache: 'getDOBindedDeviceList' }),
  getFloorHeatConfigDTO: get('/floorHeat/getConfigDTO', 'deviceId', { result: 'plain', cache: 'getFloorHeatConfigDTO' }),
  getFloorHeatAiDetail: get('/floorHeat/getAiDetail', 'deviceId', { result: 'plain' }),
  setFloorHeatAiMode: form('/floorHeat/setAiMode', 'deviceId mode'),
  getFloorHeatAiModeConfigDTO: get('/floorHeat/getAiModeConfigDTO', 'deviceId mode', {
    result: 'plain',
    cache: 'getFloorHeatAiModeConfigDTO',
    loading: true,
  }),
  getFloorHeatAiModeForm: get('/floorHeat/getAiModeForm', 'deviceId mode id', { result: 'plain', cache: 'getFloorHeatAiModeForm' }),
  submitFloorHeatAiModeForm: json('/floorHeat/submitAiModeForm', '', { body: is<unknown> }),
  setFloorHeatAiModeCurId: form('/floorHeat/setAiModeCurId', 'deviceId modeId mode'),
  delFloorHeatAiMode: form('/floorHeat/delAiMode', 'id'),
  setFloorHeatAiModeBindDevice: form('/floorHeat/setAiModeBindDevice', 'deviceId mode fun configDeviceIds'),
  getDOBindDeviceList: get('/floorHeat/getDOBindDeviceList', 'deviceId', { result: 'reply' }),
  saveDOBindDevices: json('/floorHeat/saveDOBindDevices', '?deviceId', { result: 'reply', body: is<unknown> }),
  floorHeatGetAiModeBindDeviceSelectList: get('/floorHeat/getAiModeBindDeviceSelectList', 'deviceId fun mode', { result: 'reply' }),
};
