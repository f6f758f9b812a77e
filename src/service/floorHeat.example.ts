import { aiModes, relay, sensor, type Examples } from './example';

export const floorHeat: Examples<'floorHeat'> = {
  getFloorHeatConfigDTO: { modes: aiModes.names },
  getFloorHeatAiDetail: aiModes.detail,
  getFloorHeatAiModeConfigDTO: aiModes.config,
  getFloorHeatAiModeForm: aiModes.ruleSet,
  getDOBindedDeviceList: { list: [relay] },
  getDOBindDeviceList: { lst: [{ ...relay, selected: true }] },
  floorHeatGetAiModeBindDeviceSelectList: { lst: [sensor] },
};
