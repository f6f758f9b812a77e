// Handlers for the events that the cloud pushes.
import { getHomeId, rememberHome } from '../account/session';
import { app } from '../app';
import { emitMsg } from '../events/bus';
import { invalidate } from '../events/changes';
import { checkParseJson, isRecent } from '../format/check';
import { handleDeviceReport } from '../home/control';
import { delDevice, deviceListCache, getDeviceCacheByDeviceId, updateDeviceCache, mergeDevices } from '../home/devices';
import { loseHome } from '../home/lostHome';
import { refreshDeviceAllVal, rightsChanged } from '../home/refresh';
import { delScene, getScene, handleSceneResult } from '../home/scenes';
import { logEvent } from '../log';
import type { Reply } from '../request/client';
import { flag, number, record, table, text, type Reader } from '../request/readers';
import { ServiceApi } from '../request/ServiceApi';
import { expectHostNews, localIdOf } from './local';
import { panelOf, notifyPanel } from './panel';

type Handler = (payload: unknown) => unknown;

const DELETED = 2;
const LIST_REFRESH_DEBOUNCE_MS = 1000;
const REFUSAL_DEBOUNCE_MS = 300;
/** A restarting host takes all its devices offline and online again. This limits the bus events for such a burst. */
const ONLINE_BURST = { ms: 5000, maxEvents: 50 };

/** Requests caused by a push show no error, and bypass the offline cache, which predates the change. */
const inBackground = { silent: true, fresh: true };

const anyObject = table((value) => value);

/** Makes a handler for a payload that is an object or its JSON text. An invalid payload is ignored. */
const withPayload =
  <T>(read: Reader<T>, handle: (fields: T) => unknown): Handler =>
  (payload) => {
    const fields = read(checkParseJson<unknown>(payload, null));
    return fields && handle(fields);
  };

const handleFunChange = withPayload(record({ deviceId: text, funs: anyObject }, 'deviceId', 'funs'), ({ deviceId, funs }) => {
  emitMsg('deviceFunChange', { deviceId, funs });
  // Playback state comes only from the cloud, even for a device on the local host.
  if (!getHomeId()) return;
  if (localIdOf(deviceId) && !('currentmusic' in funs) && !('playinfo' in funs)) return expectHostNews(deviceId, funs);
  handleDeviceReport({ deviceId, funs });
  notifyPanel(deviceId, 'deviceFunChange', funs);
});

async function deviceModified(deviceId: string) {
  const isSameHome = rememberHome();
  const deviceInfo = await ServiceApi.getDeviceDetail({ deviceId }, inBackground);
  if (!isSameHome()) return;
  emitMsg('device_modify', { deviceId, deviceInfo });
  if (deviceInfo) notifyPanel(deviceId, 'deviceModify', JSON.stringify(deviceInfo));
}

/** Cards of a known scene update by themselves. For a new one the pages have to be loaded again. */
async function sceneModified(sceneId: string) {
  const isNew = !getScene(sceneId);
  await ServiceApi.getSceneDetail({ sceneId, notify: true }, inBackground);
  if (isNew && getScene(sceneId)) invalidate('scenes');
}

let listRefreshTimer: ReturnType<typeof setTimeout> | undefined;

function refreshListsSoon() {
  clearTimeout(listRefreshTimer);
  listRefreshTimer = setTimeout(invalidate, LIST_REFRESH_DEBOUNCE_MS, 'devices');
}

let refusalTimer: ReturnType<typeof setTimeout> | undefined;

/** The refused value is already on the screen, and the refusal doesn't name it, so all values are reloaded (debounced). */
function reloadAfterRefusal() {
  clearTimeout(refusalTimer);
  refusalTimer = setTimeout(() => void refreshDeviceAllVal({ refused: true }), REFUSAL_DEBOUNCE_MS);
}

let burst = { since: 0, count: 0 };

function setOnline({ deviceId: uuid, online }: { deviceId: string; online: boolean }) {
  if (!getDeviceCacheByDeviceId(uuid)) return deviceListCache.rememberFields(uuid, { online });
  if (!isRecent(burst.since, ONLINE_BURST.ms)) burst = { since: Date.now(), count: 0 };
  if (burst.count++ < ONLINE_BURST.maxEvents) updateDeviceCache({ uuid, online });
  else mergeDevices([{ uuid, online }]);
}

/** Events about the home that the connection is registered for. */
const homeHandlers: Record<string, Handler> = {
  deviceFunChange: handleFunChange,
  sceneFunChange: withPayload(record({ sceneId: text, funs: anyObject }, 'sceneId', 'funs'), handleSceneResult),
  device_modify: withPayload(record({ deviceId: text, modifyType: number }, 'deviceId'), ({ deviceId, modifyType }) => {
    if (modifyType !== DELETED) return deviceId && deviceModified(deviceId);
    delDevice(deviceId);
    return panelOf(deviceId)?.navigateBack();
  }),
  device_add: refreshListsSoon,
  device_deleted: refreshListsSoon,
  device_onoffline: withPayload(record({ deviceId: text, online: flag }, 'deviceId', 'online'), setOnline),
  struct_modify: () => invalidate('rooms'),
  scene_modify: withPayload(
    record({ sceneId: text, modifyType: number, updateType: number }, 'sceneId'),
    ({ sceneId, modifyType, updateType }) => {
      if (modifyType === DELETED) return delScene(sceneId);
      return (updateType === 0 || updateType === 1) && sceneModified(sceneId);
    },
  ),
};

const phoneHandlers: Record<string, Handler> = {
  refresh_weather: () => emitMsg('refresh_weather', {}),
  refresh_banners: () => emitMsg('refresh_banners', {}),
  systemNotice: (payload) => emitMsg('systemNotice', checkParseJson(payload)),
  check_update: () => app.emitNative('check_update', {}),
  ai_tip_notify: () => app.emitNative('ai_tip_notify', {}),
  http_local_cb: (id) => emitMsg('http_local_cb', { id: text(id) ?? '' }),
  upload_log: withPayload(record({ millSecs: number }), ({ millSecs = 3_600_000 }) =>
    app.bridge('ActivityBridge')?.uploadLog?.(String(millSecs)),
  ),
  app_control_cb: withPayload(record({ code: text, errorMsg: text }), ({ code, errorMsg }) => {
    if (code === '0') return;
    logEvent(`The home has refused a control: code ${number(code) ?? 'unknown'}.`);
    if (errorMsg) app.toast(errorMsg, 'center');
    emitMsg('control_refused');
    reloadAfterRefusal();
  }),
  device_recomm_notify: withPayload(record({ deviceId: text, type: number }), (notice) => emitMsg('device_recomm_notify', notice)),
  home_auth_modify: withPayload(record({ authModifyType: number, homeId: text }), ({ authModifyType, homeId }) => {
    if (authModifyType === DELETED && homeId === getHomeId()) loseHome();
    if (authModifyType === 1) rightsChanged();
  }),
  open_panel_json_notify: (payload) => emitMsg('open_panel_json_notify', payload),
  wifi_device_search_result: withPayload(anyObject, (result) => emitMsg('wifi_device_search_result', result)),
};

const handlers = new Map(Object.entries({ ...homeHandlers, ...phoneHandlers }));

/** Never rejects: one bad push must not affect the next. */
export async function handlePush(event: string, payload: unknown, fromOldHome: boolean) {
  if (fromOldHome && event in homeHandlers) return;
  try {
    await handlers.get(event)?.(payload);
  } catch (error) {
    // Loading the change failed. So the main page is loaded: its timestamps tell which lists are out of date.
    const failed = error instanceof Error ? undefined : (error as Reply | undefined);
    if (failed && failed.fault !== 'stale') emitMsg('home_load_failed', 'mainPage');
  }
}
