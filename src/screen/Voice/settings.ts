import { flag, setting, text } from '#/core/storage/setting';

export const { get: getHomeKitFloorPrefix, set: setHomeKitFloorPrefix } = setting((homeId: string) => `homekitFloorPrefix_${homeId}`, flag);

const homeKitHome = setting((homeId: string) => `homekitHomeId_${homeId}`, text());
export const getBoundHomeKitHomeId = homeKitHome.get;
export const setBoundHomeKitHomeId = (homeId: string, appleHomeId: string) => appleHomeId !== '' && homeKitHome.set(homeId, appleHomeId);
