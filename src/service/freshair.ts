import { aiModeRows, candidates, type AiModeNames } from './aiMode';
import { get, is } from './row';

const modes = aiModeRows('FreshAir', '/freshair', '');

export const freshair = {
  getFreshAirConfigDTO: get('/freshair/getConfigDTO', 'deviceId', {
    result: 'plain',
    cache: 'getFreshAirConfigDTO',
    answer: is<{ modes?: AiModeNames }>,
  }),
  getFreshAirAiDetail: modes.detail,
  setFreshAirAiMode: modes.setMode,
  getFreshAirAiModeConfigDTO: modes.config,
  getFreshAirAiModeForm: modes.ruleSet,
  submitFreshAirAiModeForm: modes.saveRuleSet,
  setFreshAirAiModeCurId: modes.chooseRuleSet,
  delFreshAirAiMode: modes.deleteRuleSet,
  setFreshAirAiModeBindDevice: modes.bindSensors,
  freshairGetAiModeBindDeviceSelectList: get('/freshair/getAiModeBindDeviceSelectList', 'deviceId fun mode', candidates),
};
