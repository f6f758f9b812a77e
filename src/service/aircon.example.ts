import { aiModes, sensor, type Examples } from './example';

export const aircon: Examples<'aircon'> = {
  getAirConExConfig: { modes: aiModes.names, canBindTempSensor: true, tempSensorList: [sensor], canBindInner: false, innerList: [] },
  getAirConAiDetail: aiModes.detail,
  getAirConAiModeConfigDTO: aiModes.config,
  getAirConAiModeForm: aiModes.ruleSet,
  getAiModeEcoParamForm: { hasPersonSecs1: 5, noPersonSecs1: 15, noPersonSecs2: 60 },
  getAirConAiModeBindDeviceSelectList: { lst: [sensor] },
};
