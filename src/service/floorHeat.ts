import { aiModeRows, candidates, type AiModeNames } from './aiMode';
import { get, is, json } from './row';
import type { Candidate } from './shapes';

const modes = aiModeRows('FloorHeat', '/floorHeat', '');

export const floorHeat = {
  getDOBindedDeviceList: get('/floorHeat/getDOBindedDeviceList', 'deviceId', {
    cache: 'getDOBindedDeviceList',
    answer: is<{ list?: Candidate[] }>,
  }),
  getFloorHeatConfigDTO: get('/floorHeat/getConfigDTO', 'deviceId', {
    result: 'plain',
    cache: 'getFloorHeatConfigDTO',
    answer: is<{ modes?: AiModeNames }>,
  }),
  getFloorHeatAiDetail: modes.detail,
  setFloorHeatAiMode: modes.setMode,
  getFloorHeatAiModeConfigDTO: modes.config,
  getFloorHeatAiModeForm: modes.ruleSet,
  submitFloorHeatAiModeForm: modes.saveRuleSet,
  setFloorHeatAiModeCurId: modes.chooseRuleSet,
  delFloorHeatAiMode: modes.deleteRuleSet,
  setFloorHeatAiModeBindDevice: modes.bindSensors,
  getDOBindDeviceList: get('/floorHeat/getDOBindDeviceList', 'deviceId', candidates),
  saveDOBindDevices: json('/floorHeat/saveDOBindDevices', '?deviceId', { body: is<readonly string[]>, changes: 'bindings' }),
  floorHeatGetAiModeBindDeviceSelectList: get('/floorHeat/getAiModeBindDeviceSelectList', 'deviceId fun mode', candidates),
};
