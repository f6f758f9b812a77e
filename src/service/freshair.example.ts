import { aiModes, sensor, type Examples } from './example';

export const freshair: Examples<'freshair'> = {
  getFreshAirConfigDTO: { modes: aiModes.names },
  getFreshAirAiDetail: aiModes.detail,
  getFreshAirAiModeConfigDTO: aiModes.config,
  getFreshAirAiModeForm: aiModes.ruleSet,
  freshairGetAiModeBindDeviceSelectList: { lst: [sensor] },
};
