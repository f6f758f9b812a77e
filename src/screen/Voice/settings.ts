import { flag, setting, text } from '#/core/storage/setting';

/** By the id of an Apple home. */
export const { set: setHomeKitFloorPrefix, use: useHomeKitFloorPrefix } = setting((homeId: string) => `homekitFloorPrefix_${homeId}`, flag);

const homeKitHome = setting((homeId: string) => `homekitHomeId_${homeId}`, text());
export const getBoundHomeKitHomeId = homeKitHome.get;
export const setBoundHomeKitHomeId = (homeId: string, appleHomeId: string) => appleHomeId !== '' && homeKitHome.set(homeId, appleHomeId);
