import { aiModeRows, candidates, type AiModeNames } from './aiMode';
import { get, is, json } from './row';
import type { Candidate } from './shapes';

export type AirConExConfig = {
  canBindInner?: boolean;
  innerList?: Candidate[];
  canBindTempSensor?: boolean;
  tempSensorList?: Candidate[];
  modes?: AiModeNames;
  showTempDevice?: boolean;
  tempDeviceName?: string;
  tempDeviceIds?: string[];
  showHumDevice?: boolean;
  humDeviceName?: string;
  humDeviceIds?: string[];
  showPersonDeviceId?: boolean;
  personDeviceName?: string;
  personDeviceIds?: string[];
};

/** In whole minutes, although the names speak of seconds. The whole form is sent back, with any further fields that came with it. */
export type AiModeEcoParamForm = Partial<Record<'hasPersonSecs1' | 'noPersonSecs1' | 'noPersonSecs2', number>>;

const modes = aiModeRows('AirCon', '/aircon', 'AirCon');

export const aircon = {
  getAirConExConfig: get('/aircon/getAirConConfigDTOV2', 'deviceId', {
    result: 'plain',
    cache: 'getAirConExConfig',
    answer: is<AirConExConfig>,
  }),
  getAirConAiDetail: modes.detail,
  setAirConAiMode: modes.setMode,
  getAirConAiModeConfigDTO: modes.config,
  getAirConAiModeForm: modes.ruleSet,
  submitAirConAiModeForm: modes.saveRuleSet,
  copyAirConAiMode: json('/aircon/copyAirConAiMode', '?modeId', { body: is<readonly string[]>, changes: 'climateRules' }),
  setAirConAiModeCurId: modes.chooseRuleSet,
  delAirConAiMode: modes.deleteRuleSet,
  setAirConAiModeBindDevice: modes.bindSensors,
  getAiModeEcoParamForm: get('/aircon/getAiModeEcoParamForm', 'modeId', { result: 'plain', answer: is<AiModeEcoParamForm> }),
  saveAiModeEcoParamForm: json('/aircon/saveAiModeEcoParamForm', '', { body: is<AiModeEcoParamForm>, changes: 'climateRules' }),
  getAirConAiModeBindDeviceSelectList: get('/aircon/getAirConAiModeBindDeviceSelectList', 'deviceId fun', candidates),
};
