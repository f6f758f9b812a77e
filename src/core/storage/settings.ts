import { getHomeId } from '../account/session';
import { bit, flag, json, number, optionalText, secret, setting, text } from './setting';

// Of the app. The login and the current home are in `session.ts`, offline copies in `copies.ts`.

export const { get: getLoginShowTip, set: setLoginShowTip } = setting('LoginShowTip', text());
export const {
  get: getCategoryScreenGridMode,
  set: setCategoryScreenGridMode,
  use: useCategoryScreenGridMode,
} = setting('category_screen_grid_mode', bit());
export const {
  get: getCategoryScreenShowBgSource,
  set: setCategoryScreenShowBgSource,
  use: useCategoryScreenShowBgSource,
} = setting('category_screen_show_bg_source', bit(true));
export const { get: getCityListStorage, set: setCityListStorage } = setting('cityList', json<unknown[]>([]));
export const { get: getDemoMode, set: setDemoMode, use: useDemoMode } = setting('demoMode', bit());
export const { get: getRoomOrderType, set: setRoomOrderType, use: useRoomOrderType } = setting('isDefaultRoomOrder', optionalText('1'));
export const { get: getNotifyMode } = setting('notifyMode', optionalText());
export const { get: getPlayerOperateType, set: setPlayerOperateType, use: usePlayerOperateType } = setting('PlayerOperateType', number(1));
export const { get: getRecommendMode, set: setRecommendMode, use: useRecommendMode } = setting('recommendMode', optionalText());
export const {
  get: getRoomScreenGridMode,
  set: setRoomScreenGridMode,
  use: useRoomScreenGridMode,
} = setting('room_screen_grid_mode', bit());
export const {
  get: getRoomScreenShowBgSource,
  set: setRoomScreenShowBgSource,
  use: useRoomScreenShowBgSource,
} = setting('room_screen_show_bg_source', bit(true));
export const {
  get: getSonosCloudLocalAutoSwitch,
  set: setSonosCloudLocalAutoSwitch,
  use: useSonosCloudLocalAutoSwitch,
} = setting('sonos_cloud_local_auto_switch', bit(true));

// Of one home.

export const { get: getHomeKitFloorPrefix, set: setHomeKitFloorPrefix } = setting((homeId: string) => `homekitFloorPrefix_${homeId}`, flag);

const hostControl = setting((homeId: string) => `hostControlStatus_${homeId}`, bit());
export const { set: setHostControlStatus, use: useHostControlStatus } = hostControl;
export const getHostControlStatus = (homeId: string) => (hostControl.get(homeId) ? '1' : '0');

const allHomeState = setting((homeId: string) => `allHomeState-${homeId}`, optionalText());
export const { get: getAllHomeState, use: useAllHomeState } = allHomeState;
export const setAllHomeState = (state: string, homeId: string) => allHomeState.set(homeId, state);

const recommendPopupShown = setting((homeId: string) => `homeRecommendSettingPopupShown-${homeId}`, optionalText());
export const getHomeRecommendSettingPopupShown = recommendPopupShown.get;
export const setHomeRecommendSettingPopupShown = (homeId: string) => recommendPopupShown.set(homeId, '1');

const homeKitHome = setting((homeId: string) => `homekitHomeId_${homeId}`, text());
export const getBoundHomeKitHomeId = homeKitHome.get;
export const setBoundHomeKitHomeId = (homeId: string, appleHomeId: string) => appleHomeId !== '' && homeKitHome.set(homeId, appleHomeId);

/** The service's time of a list's last full download, for the current home. Who has waited asks `markHome` before setting it. */
function syncTime(prefix: string) {
  const time = setting((homeId: string) => prefix + homeId, number());
  return { get: () => time.get(getHomeId()), set: (value: number | string) => time.set(getHomeId(), Number(value)) };
}

export const { get: getDeviceListLastTime, set: setDeviceListLastTime } = syncTime('deviceListLastTime_');
export const { get: getSceneListLastTime, set: setSceneListLastTime } = syncTime('sceneListLastTime_');

// Preset buttons of lights. Two keys have no "_" before the id: stored presets rely on it.

export const {
  get: getLightQuickOperateColorBtn,
  set: setLightQuickOperateColorBtn,
  use: useLightQuickOperateColorBtn,
} = setting((deviceId: string, index: number) => `light_quick_op_btn_color${deviceId}_${index}`, json<Record<string, unknown>>({}));
export const {
  get: getLightQuickOperateTempGridMode,
  set: setLightQuickOperateTempGridMode,
  use: useLightQuickOperateTempGridMode,
} = setting((deviceId: string) => `light_quick_op_btn_temp_grid_mode_${deviceId}`, bit());
export const {
  get: getLightQuickOperateTempBtn,
  set: setLightQuickOperateTempBtn,
  use: useLightQuickOperateTempBtn,
} = setting((deviceId: string, index: number) => `light_quick_op_btn_temp${deviceId}_${index}`, json<Record<string, unknown>>({}));
export const { get: getLightQuickOperateBtn, use: useLightQuickOperateBtn } = setting(
  (deviceId: string, index: number) => `light_quick_op_btn_${deviceId}_${index}`,
  json<Record<string, unknown>>({}),
);
export const {
  get: getLightQuickShowBtn,
  set: setLightQuickShowBtn,
  use: useLightQuickShowBtn,
} = setting((ownerId: string) => `showArrRgb_${ownerId}`, json<unknown[]>([]));

// The login at the intercom host. Password and token lie in the secure store, so their getters give promises.

export const { get: getAkuvoxIp, set: setAkuvoxIp } = setting('akuvoxIp', text());
export const { load: getAkuvoxPwd, set: setAkuvoxPwd } = secret('akuvoxPwd');
export const { load: getAkuvoxToken, set: setAkuvoxToken } = secret('akuvoxToken');
export const { get: getAkuvoxUser, set: setAkuvoxUser } = setting('akuvoxUser', text());
