import { operations } from '#/service';
import type { DeviceRecord } from '#/service/records';
import { emitMsg } from '../events/bus';
import { send } from '../request/call';
import { getHomeId, getLoginNumber, markHome, onHomeSwitch } from '../account/session';
import { getDeviceListLastTime, getSceneListLastTime, setDeviceListLastTime, setSceneListLastTime } from '../storage/settings';
import { deviceListCache } from './devices';
import { retryIfTransportFailed } from './loadFailure';
import { getSceneListFlags, sceneListCache, sceneListFlags } from './scenes';
import { dropUnconfirmedValues, nextTimestamp, storeValues } from './values';

/** The service's timestamp of a list's last change. */
type Stamp = string | number | null | undefined;

const isCurrent = (stamp: Stamp, stored: number) => !!stamp && Number(stamp) === stored;

let valuesAskedAt = 0;

/** Reloads all device values of the home, and returns whether that worked. */
export async function refreshDeviceAllVal() {
  if (!getHomeId()) return false;
  const [isSameHome, asOf] = [markHome(), nextTimestamp()];
  valuesAskedAt = asOf;
  const { code, obj, fault } = await send(operations.getAllDeviceFunValMap, {}, { silent: true });
  if (isSameHome()) retryIfTransportFailed('values', { fault });
  if (code !== '200' || !obj || !isSameHome()) return false;
  for (const [deviceId, funs] of Object.entries(obj)) {
    if (!deviceId || !funs) continue;
    storeValues(deviceId, Object.entries(funs), asOf);
    emitMsg(`device_fun_val_refresh_${deviceId}`, {});
  }
  dropUnconfirmedValues();
  emitMsg('device_fun_vals_refresh', {});
  return true;
}

const LAST_PAGE = 99;

/** Says whether the service's list, or some of it, has come. */
async function downloadDevices(dropOthers: boolean, stamp: Stamp) {
  const download = deviceListCache.beginDownload();
  const devices: DeviceRecord[] = [];
  let whole = true;
  let page = 1;
  for (; page <= LAST_PAGE; page++) {
    const { code, obj, fault } = await send(operations.getAllDeviceList, { page }, { silent: true });
    if (!download.isCurrent()) return false;
    if (code === '200' && !obj?.length) break;
    if (code === '200') devices.push(...(obj ?? []));
    else whole = false;
    // Without a line to the service, each further page would only wait for its time limit.
    if (fault) {
      retryIfTransportFailed('devices', { fault });
      break;
    }
  }
  if (page > 2 && download.hasShifted()) {
    whole = false;
    emitMsg('home_load_failed', 'devices');
  }
  if (!whole && !devices.length) return false;
  if (download.finish(devices, { dropOthers, whole }) && whole && stamp) setDeviceListLastTime(stamp);
  return true;
}

/** The running download. A home switch loads the main page twice, and both loads share it. */
let running: { stamp: Stamp; full: boolean; done: Promise<void> } | undefined;
onHomeSwitch(() => (running = undefined));

/**
 * Downloads the devices unless the stored list matches `stamp`. `full` also removes unlisted devices and reloads all values.
 * That reload is skipped if the list is unchanged and the values were requested after `asOf`, the timestamp of the stamp's request.
 */
export async function refreshAllDeviceCache(full = false, stamp?: Stamp, asOf = nextTimestamp()) {
  if (!getHomeId()) return;
  if (deviceListCache.load() && isCurrent(stamp, getDeviceListLastTime()) && deviceListCache.getList().length) {
    emitMsg('devices_refresh', {});
    if (full && valuesAskedAt < asOf) await refreshDeviceAllVal();
    return;
  }
  if (stamp && running?.stamp === stamp && running.full === full) return running.done;
  const done: Promise<void> = downloadDevices(full, stamp).then(async (came) => {
    if (running?.done === done) running = undefined;
    if (came && full) await refreshDeviceAllVal();
  });
  running = { stamp, full, done };
  return done;
}

/** Downloads the scenes unless the stored list matches `stamp`. `full` also removes unlisted scenes. */
export async function refreshScenesCache(full = false, stamp?: Stamp) {
  if (!getHomeId()) return;
  const login = getLoginNumber();
  const isOurs = sceneListCache.load() && getSceneListFlags().login === login;
  if (isOurs && isCurrent(stamp, getSceneListLastTime()) && sceneListCache.getList().length) return;
  const download = sceneListCache.beginDownload();
  const { code, obj, fault } = await send(operations.getSceneListReply, {}, { silent: true });
  if (download.isCurrent()) retryIfTransportFailed('scenes', { fault });
  if (code !== '200' || !download.isCurrent()) return;
  sceneListFlags.set(getHomeId(), { canOperate: !!obj?.canOperate, showLoopSceneTemp: !!obj?.showLoopSceneTemp, login });
  if (download.finish(obj?.lstScene ?? [], { dropOthers: full }) && stamp) setSceneListLastTime(stamp);
}
