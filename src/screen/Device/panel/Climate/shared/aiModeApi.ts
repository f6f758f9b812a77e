import { ServiceApi } from '#/core/request/ServiceApi';

const services = {
  aircon: {
    detail: ServiceApi.getAirConAiDetail,
    setMode: ServiceApi.setAirConAiMode,
    config: ServiceApi.getAirConAiModeConfigDTO,
    ruleSet: ServiceApi.getAirConAiModeForm,
    saveRuleSet: ServiceApi.submitAirConAiModeForm,
    chooseRuleSet: ServiceApi.setAirConAiModeCurId,
    bindSensors: ServiceApi.setAirConAiModeBindDevice,
    sensors: ServiceApi.getAirConAiModeBindDeviceSelectList,
  },
  floorheat: {
    detail: ServiceApi.getFloorHeatAiDetail,
    setMode: ServiceApi.setFloorHeatAiMode,
    config: ServiceApi.getFloorHeatAiModeConfigDTO,
    ruleSet: ServiceApi.getFloorHeatAiModeForm,
    saveRuleSet: ServiceApi.submitFloorHeatAiModeForm,
    chooseRuleSet: ServiceApi.setFloorHeatAiModeCurId,
    bindSensors: ServiceApi.setFloorHeatAiModeBindDevice,
    sensors: ServiceApi.floorHeatGetAiModeBindDeviceSelectList,
  },
  freshair: {
    detail: ServiceApi.getFreshAirAiDetail,
    setMode: ServiceApi.setFreshAirAiMode,
    config: ServiceApi.getFreshAirAiModeConfigDTO,
    ruleSet: ServiceApi.getFreshAirAiModeForm,
    saveRuleSet: ServiceApi.submitFreshAirAiModeForm,
    chooseRuleSet: ServiceApi.setFreshAirAiModeCurId,
    bindSensors: ServiceApi.setFreshAirAiModeBindDevice,
    sensors: ServiceApi.freshairGetAiModeBindDeviceSelectList,
  },
};

/** The three kinds of devices that have AI modes. */
export type ClimateKind = keyof typeof services;

/** For a kind that came with a route: any other is served as an air conditioner. */
export const climateKindOf = (name: string | undefined): ClimateKind => (name === 'floorheat' || name === 'freshair' ? name : 'aircon');

/** The AI-mode operations of a kind. */
export const aiModeApi = (kind: ClimateKind) => services[kind];
