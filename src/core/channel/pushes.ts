// What the app does with each event that the cloud pushes.
import { emitMsg } from '../events/bus';
import { checkParseJson } from '../format/check';
import type { Reply } from '../request/client';
import { delDevice, deviceListCache, getDeviceCacheByDeviceId, updateDeviceCache, updatePartDeviceListRunCache } from '../home/devices';
import { retryIfTransportFailed } from '../home/loadFailure';
import { refreshDeviceAllVal } from '../home/refresh';
import { host } from '../host';
import { flag, number, record, table, text, type Reader } from '../request/readers';
import { getAndRefreshRoomList } from '../request/operations/room';
import { delScene, exSocketSceneFunChangeData } from '../home/scenes';
import { ServiceApi } from '../request/ServiceApi';
import { getHomeId, markHome } from '../account/session';
import { exSocketDeviceFunChangeData } from '../home/control';
import { localIdOf } from './local';
import { panelOf, tellPanel } from './panel';

type Handler = (payload: unknown) => unknown;

const DELETED = 2;
const FOLD_MS = 1000;
const REFUSALS_MS = 300;
/** A host that restarts takes all its devices off and on: only so many are announced. */
const ONLINE_BURST = { ms: 5000, most: 50 };

/** The user has asked for nothing, so a failure isn't told; and no offline copy knows of the change. */
const unasked = { silent: true, force: true };

const anyObject = table((value) => value);

/** For a payload that is an object or its JSON text. One that doesn't fit does nothing. */
const reading =
  <T>(read: Reader<T>, handle: (fields: T, all: Record<string, unknown>) => unknown): Handler =>
  (payload) => {
    const all = anyObject(checkParseJson<unknown>(payload, null));
    const fields = all && read(all);
    return all && fields && handle(fields, all);
  };

const takeValues = reading(record({ deviceId: text, funs: anyObject }, 'deviceId', 'funs'), ({ deviceId, funs }) => {
  // The local host doesn't know what is playing.
  if (!getHomeId() || (localIdOf(deviceId) && !('currentmusic' in funs) && !('playinfo' in funs))) return;
  exSocketDeviceFunChangeData({ deviceId, funs });
  tellPanel(deviceId, 'deviceFunChange', funs);
});

async function deviceModified(deviceId: string, received: object) {
  const isSameHome = markHome();
  const deviceInfo = await ServiceApi.getDeviceDetail({ deviceId }, unasked);
  if (!isSameHome()) return;
  emitMsg('device_modify', { ...received, deviceId, deviceInfo });
  if (deviceInfo) tellPanel(deviceId, 'deviceModify', JSON.stringify(deviceInfo));
}

let fold: ReturnType<typeof setTimeout> | undefined;

function refreshListsSoon() {
  clearTimeout(fold);
  fold = setTimeout(() => {
    for (const key of ['room_detail_refresh', 'category_detail_refresh', 'wireless-list-refresh'] as const) emitMsg(key);
  }, FOLD_MS);
}

let afterRefusal: ReturnType<typeof setTimeout> | undefined;

/** What was refused is on the screen already, and the refusal doesn't say what it was. One reload serves a burst. */
function undoRefused() {
  clearTimeout(afterRefusal);
  afterRefusal = setTimeout(() => void refreshDeviceAllVal(), REFUSALS_MS);
}

let burst = { since: 0, count: 0 };

function setOnline({ deviceId: uuid, online }: { deviceId: string; online: boolean }) {
  if (!getDeviceCacheByDeviceId(uuid)) return deviceListCache.expectWith(uuid, { online });
  if (Date.now() - burst.since > ONLINE_BURST.ms) burst = { since: Date.now(), count: 0 };
  if (burst.count++ < ONLINE_BURST.most) updateDeviceCache({ uuid, online });
  else updatePartDeviceListRunCache([{ uuid, online }]);
}

/** About the home that the connection is registered for. */
const ofHome: Record<string, Handler> = {
  deviceFunChange(payload) {
    emitMsg('deviceFunChange', payload);
    takeValues(payload);
  },
  sceneFunChange: reading(record({ sceneId: text, funs: anyObject }, 'sceneId', 'funs'), exSocketSceneFunChangeData),
  device_modify: reading(record({ deviceId: text, modifyType: number }, 'deviceId'), ({ deviceId, modifyType }, all) => {
    if (modifyType !== DELETED) return deviceId && deviceModified(deviceId, all);
    delDevice(deviceId);
    return panelOf(deviceId)?.navigateBack();
  }),
  device_add: refreshListsSoon,
  device_deleted: refreshListsSoon,
  device_onoffline: reading(record({ deviceId: text, online: flag }, 'deviceId', 'online'), setOnline),
  struct_modify: () => getAndRefreshRoomList(unasked),
  scene_modify: reading(
    record({ sceneId: text, modifyType: number, updateType: number }, 'sceneId'),
    ({ sceneId, modifyType, updateType }) => {
      if (modifyType === DELETED) return delScene(sceneId);
      return (updateType === 0 || updateType === 1) && ServiceApi.getSceneDetail({ sceneId, notify: true }, unasked);
    },
  ),
};

const ofPhone: Record<string, Handler> = {
  refresh_weather: () => emitMsg('refresh_weather', {}),
  refresh_banners: () => emitMsg('refresh_banners', {}),
  systemNotice: (payload) => emitMsg('systemNotice', checkParseJson(payload)),
  check_update: () => host.emitNative('check_update', {}),
  ai_tip_notify: () => host.emitNative('ai_tip_notify', {}),
  http_local_cb: (id) => emitMsg('http_local_cb', { id: text(id) ?? '' }),
  upload_log: reading(record({ millSecs: number }), ({ millSecs = 3_600_000 }) =>
    host.bridge('ActivityBridge')?.uploadLog?.(String(millSecs)),
  ),
  app_control_cb: reading(record({ code: text, errorMsg: text }), ({ code, errorMsg }) => {
    if (code === '0') return;
    if (errorMsg) host.toast(errorMsg, 'center');
    undoRefused();
  }),
  device_recomm_notify: reading(anyObject, (notice) => emitMsg('device_recomm_notify', notice)),
  home_auth_modify: reading(record({ authModifyType: number, homeId: text }), ({ authModifyType, homeId }) => {
    if (authModifyType === DELETED && homeId === getHomeId()) emitMsg('home_del', homeId);
    if (authModifyType === 1) emitMsg('home_change');
  }),
  open_panel_json_notify: (payload) => emitMsg('open_panel_json_notify', payload),
  wifi_device_search_result: reading(anyObject, (result) => emitMsg('wifi_device_search_result', result)),
};

const handlers = new Map(Object.entries({ ...ofHome, ...ofPhone }));

/** It never rejects: one bad push must not disturb the next. */
export async function hearPush(event: string, payload: unknown, fromOldHome: boolean) {
  if (fromOldHome && event in ofHome) return;
  try {
    await handlers.get(event)?.(payload);
  } catch (error) {
    // The main page's sync stamps reveal the change that couldn't be fetched.
    retryIfTransportFailed('mainPage', error as Reply | undefined);
  }
}
