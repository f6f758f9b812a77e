import { getHomeId } from '../account/session';
import { secret } from './secrets';
import { bit, loginSetting, number, optionalText, setting, text } from './setting';

// Settings that the core reads or several areas share. Each area has its own `settings.ts` for the rest.

// App-wide settings. The login and the current home are in `account/session.ts`.

export const { get: getLoginShowTip, set: setLoginShowTip } = setting('LoginShowTip', text());
export const { get: getDemoMode, set: setDemoMode, use: useDemoMode } = setting('demoMode', bit());
export const { get: getRoomOrderType, set: setRoomOrderType, use: useRoomOrderType } = setting('isDefaultRoomOrder', optionalText('1'));
export const { get: getRecommendMode, set: setRecommendMode, use: useRecommendMode } = setting('recommendMode', optionalText());
export const {
  get: getSonosCloudLocalAutoSwitch,
  set: setSonosCloudLocalAutoSwitch,
  use: useSonosCloudLocalAutoSwitch,
} = setting('sonos_cloud_local_auto_switch', bit(true));

// Settings per home.

const hostControl = setting((homeId: string) => `hostControlStatus_${homeId}`, bit());
export const { set: setHostControlStatus, use: useHostControlStatus } = hostControl;
export const getHostControlStatus = (homeId: string) => (hostControl.get(homeId) ? '1' : '0');

const allHomeState = setting((homeId: string) => `allHomeState-${homeId}`, optionalText());
export const { get: getAllHomeState, use: useAllHomeState } = allHomeState;
export const setAllHomeState = (state: string, homeId: string) => allHomeState.set(homeId, state);

/** The sync stamp of a list's last complete download, for the current home. After an `await`, check `rememberHome` before setting it. */
function syncTime(prefix: string) {
  const time = loginSetting((homeId: string) => prefix + homeId, number());
  return { get: () => time.get(getHomeId()), set: (value: number | string) => time.set(getHomeId(), Number(value)) };
}

export const { get: getDeviceListLastTime, set: setDeviceListLastTime } = syncTime('deviceListLastTime_');
export const { get: getSceneListLastTime, set: setSceneListLastTime } = syncTime('sceneListLastTime_');
/** By home: the language of both lists, in which the service words fields such as "9 actions". */
export const listLanguage = loginSetting((homeId: string) => `listLanguage_${homeId}`, text());

// The login at the intercom host. Password and token are in the secure store, so their getters return promises.

export const { get: getAkuvoxIp, set: setAkuvoxIp } = loginSetting('akuvoxIp', text());
export const { load: getAkuvoxPwd, set: setAkuvoxPwd } = secret('akuvoxPwd');
export const { load: getAkuvoxToken, set: setAkuvoxToken } = secret('akuvoxToken');
export const { get: getAkuvoxUser, set: setAkuvoxUser } = loginSetting('akuvoxUser', text());
