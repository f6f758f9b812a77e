import { operations } from '#/service';
import type { DeviceRecord } from '#/service/records';
import { getHomeId, getLoginNumber, rememberHome, onHomeSwitch } from '../account/session';
import { app } from '../app';
import { transports } from '../channel/send';
import { emitMsg } from '../events/bus';
import { invalidate } from '../events/changes';
import { send } from '../request/call';
import type { Reply } from '../request/client';
import { flag, list, lostInReading } from '../request/readers';
import {
  getDeviceListLastTime,
  getSceneListLastTime,
  listLanguage,
  setDeviceListLastTime,
  setSceneListLastTime,
} from '../storage/settings';
import { revertControlsBefore, storeAnsweredValues } from './control';
import { deviceListCache } from './devices';
import { repeatFailed } from './loadFailure';
import { getLastMainPage } from './mainPage';
import { readDevice, readScene } from './readRecords';
import { getSceneListFlags, sceneListCache, sceneListFlags } from './scenes';
import { createRecheck } from './recheck';
import { dropUnconfirmedValues, nextTimestamp } from './values';

/** The service's timestamp of a list's last change. */
type Stamp = string | number | null | undefined;

const isCurrent = (stamp: Stamp, stored: number) => !!stamp && Number(stamp) === stored;

/** When the values of this home were last requested. */
let valuesRequestedAt = 0;
/** When they were requested because of a refusal. Infinity once they have come. */
let refusedAt = Infinity;

/** Call it with each command, whichever way it went. Of some devices only the local host is believed, which may have been found since. */
export const expectReport = createRecheck(() => {
  transports.askHost?.();
  return refreshDeviceAllVal();
}, 'usual');

/**
 * Reloads all device values of the home, and returns whether that worked. With `refused`, controls that the home hasn't taken are reverted.
 */
export async function refreshDeviceAllVal({ refused = false } = {}) {
  if (!getHomeId()) return false;
  const isSameHome = rememberHome();
  const asOf = nextTimestamp();
  valuesRequestedAt = asOf;
  if (refused) refusedAt = asOf;
  const { code, obj, fault } = await send(operations.getAllDeviceFunValMap, {}, { silent: true });
  if (isSameHome()) repeatFailed('values', { code, fault });
  // Whoever may neither work a device nor read the home's values may have lost the home. The main page tells.
  if (isSameHome() && refused && code !== '200' && !fault) emitMsg('home_load_failed', 'mainPage');
  if (code !== '200' || !obj || !isSameHome()) return false;
  if (refusedAt <= asOf) {
    revertControlsBefore(refusedAt);
    refusedAt = Infinity;
  }
  for (const [deviceId, funs] of Object.entries(obj)) {
    if (!deviceId || !funs) continue;
    storeAnsweredValues(deviceId, Object.entries(funs), asOf);
    emitMsg(`device_fun_val_refresh_${deviceId}`, {});
  }
  dropUnconfirmedValues();
  emitMsg('device_fun_vals_refresh', {});
  return true;
}

/** Matches no timestamp of the service, so the next main page downloads the list. */
const NO_STAMP = 0;

/** Makes the next main page download the devices and scenes, even if the service says that they haven't changed. */
export function forgetListStamps() {
  setDeviceListLastTime(NO_STAMP);
  setSceneListLastTime(NO_STAMP);
}

/** The lists hold texts in the user's language, which may also have changed while the app was closed. */
export function followListLanguage() {
  const homeId = getHomeId();
  const language = app.language();
  if (!homeId || listLanguage.get(homeId) === language) return;
  forgetListStamps();
  listLanguage.set(homeId, language);
}

/**
 * The user may see or do more in the home than before, or less. The stored records contain rights too, and their timestamps don't change
 * with them.
 */
export function rightsChanged() {
  forgetListStamps();
  invalidate(['homes', 'rights']);
}

const LAST_PAGE = 99;
const PAGE_SIZE = operations.getAllDeviceList.fixed.pageSize;
/** One refused page is skipped. After this many in a row the service is refusing the list itself. */
const MAX_REFUSALS = 2;

/** Returns whether at least a part of the list arrived. */
async function downloadDevices(dropOthers: boolean, stamp: Stamp) {
  const download = deviceListCache.beginDownload();
  const devices: DeviceRecord[] = [];
  let outcome: Pick<Reply, 'code' | 'fault'> = { code: '200' };
  let lostRows = false;
  let lostFields = false;
  let expectsMore = true;
  let refusals = 0;
  let page = 1;
  for (; page <= LAST_PAGE; page++) {
    const { code, obj, fault, hadNullRows } = await send(operations.getAllDeviceList, { page }, { silent: true });
    if (!download.isCurrent()) return false;
    if (code !== '200') {
      outcome = { code, fault };
      // After a transport failure each further page would only wait for its timeout.
      if (fault || ++refusals === MAX_REFUSALS) break;
      continue;
    }
    refusals = 0;
    // A missing list ends the download, but only after a short page does it prove that there are no more devices.
    if (!Array.isArray(obj) && expectsMore) outcome = { code: '' };
    if (hadNullRows) lostRows = true;
    if (!Array.isArray(obj) || !obj.length) break;
    const rows = list(readDevice)(obj) ?? [];
    if (rows.length < obj.length) lostRows = true;
    if (lostInReading(obj, rows)) lostFields = true;
    devices.push(...rows);
    expectsMore = obj.length >= PAGE_SIZE;
  }
  // Only now: while this download runs, it would be taken for the repeated one.
  repeatFailed('devices', outcome);
  const hasShifted = page > 2 && download.hasShifted();
  if (hasShifted) emitMsg('home_load_failed', 'devices');
  const whole = outcome.code === '200' && !hasShifted;
  if (!whole && !devices.length) return false;
  const saved = download.finish(devices, { dropOthers: dropOthers && !lostRows, whole });
  if (lostRows || lostFields) setDeviceListLastTime(NO_STAMP);
  else if (saved && whole && stamp) setDeviceListLastTime(stamp);
  return true;
}

/** The running download. A home switch loads the main page twice, and both loads share it. */
let running: { stamp: Stamp; full: boolean; succeeded: Promise<boolean>; done: Promise<void> } | undefined;
let scenesRunning: Promise<void> | undefined;
onHomeSwitch(() => {
  running = scenesRunning = undefined;
  valuesRequestedAt = 0;
  refusedAt = Infinity;
});

/**
 * Downloads the devices unless the stored list matches `stamp`. `full` also removes unlisted devices and reloads all values, unless these
 * were requested after `asOf`, the timestamp of the stamp's request.
 */
export async function refreshAllDeviceCache(full = false, stamp?: Stamp, asOf = nextTimestamp()) {
  if (!getHomeId()) return;
  if (deviceListCache.load() && isCurrent(stamp, getDeviceListLastTime()) && deviceListCache.getList().length) {
    emitMsg('devices_refresh', {});
    if (full && valuesRequestedAt < asOf) await refreshDeviceAllVal();
    return;
  }
  if (stamp && running?.stamp === stamp && running.full === full) return running.done;
  const succeeded = downloadDevices(full, stamp);
  const done: Promise<void> = succeeded.then(async (hasSucceeded) => {
    if (running?.done === done) running = undefined;
    if (hasSucceeded && full && valuesRequestedAt < asOf) await refreshDeviceAllVal();
  });
  running = { stamp, full, succeeded, done };
  return done;
}

/** Waits for the running download of a list that isn't complete yet, and for a newer one if that replaces it. */
async function downloaded(store: { isComplete: () => boolean }, latest: () => Promise<unknown> | undefined) {
  let waitedFor: Promise<unknown> | undefined;
  while (!store.isComplete() && latest() !== waitedFor) {
    waitedFor = latest();
    await waitedFor;
  }
}

/**
 * To choose from. A phone that doesn't know the home yet has only the devices that pages have named, until its first download ends. If that
 * fails, they have to do.
 */
export async function wholeDeviceList() {
  await downloaded(deviceListCache, () => running?.succeeded);
  return deviceListCache.getList();
}

/** The same for the scenes. */
export async function wholeSceneList() {
  await downloaded(sceneListCache, () => scenesRunning);
  return sceneListCache.getList();
}

/** The home and login whose right the service has confirmed since the app's start. What was stored before may have changed meanwhile. */
let rightConfirmedFor = '';
const loginAtHome = () => `${getLoginNumber()}/${getHomeId()}`;

/**
 * A phone that slept or was off has missed the push about a right that was given or taken meanwhile, and the list's timestamp is the same
 * for everybody.
 */
export async function checkRight() {
  const isSameHome = rememberHome();
  const { code, obj } = await send(operations.getSceneAuth, {}, { silent: true });
  const flags = getSceneListFlags();
  const asked = flag(obj?.canOperate) ?? false;
  if (code !== '200' || !isSameHome()) return;
  rightConfirmedFor = loginAtHome();
  if (asked === flags.asked) return;
  sceneListFlags.set(getHomeId(), { ...flags, asked });
  if (asked !== (flags.asked ?? flags.canOperate)) rightsChanged();
}

/** Requests the user's right, unless the service has confirmed it since the app's start. */
export const confirmRight = async () => (rightConfirmedFor === loginAtHome() ? undefined : checkRight());

/** Downloads devices and scenes, whatever their timestamps say. */
export async function reloadLists() {
  forgetListStamps();
  const { device, scene } = getLastMainPage()?.homeSyncTime ?? {};
  await Promise.all([refreshAllDeviceCache(true, device), refreshScenesCache(true, scene)]);
}

/** For a screen that fails to draw. If stored records are the reason, they are mended and downloaded again, and it returns true. */
export function repairLists() {
  const isDamaged = [deviceListCache.repair(), sceneListCache.repair()].includes(true);
  if (isDamaged) void reloadLists();
  return isDamaged;
}

/** Downloads the scenes unless the stored list matches `stamp`. `full` also removes unlisted scenes. */
export const refreshScenesCache = (full = false, stamp?: Stamp) => (scenesRunning = downloadScenes(full, stamp));

async function downloadScenes(full: boolean, stamp: Stamp) {
  if (!getHomeId()) return;
  const login = getLoginNumber();
  const isOurs = sceneListCache.load() && getSceneListFlags().login === login;
  if (isOurs && isCurrent(stamp, getSceneListLastTime()) && sceneListCache.getList().length) return checkRight();
  const download = sceneListCache.beginDownload();
  const { code, obj, fault, hadNullRows } = await send(operations.getSceneListReply, {}, { silent: true });
  if (download.isCurrent()) repeatFailed('scenes', { code, fault });
  if (code !== '200' || !obj || !download.isCurrent()) return;
  const before = getSceneListFlags();
  const canOperate = flag(obj.canOperate) ?? false;
  // The service may answer `checkRight` differently than it does here. That counts until the list's own answer changes. Otherwise each load
  // would find a difference, and download the list again.
  const asked = canOperate === before.canOperate && login === before.login ? before.asked : undefined;
  sceneListFlags.set(getHomeId(), { canOperate, showLoopSceneTemp: flag(obj.showLoopSceneTemp) ?? false, login, asked });
  rightConfirmedFor = loginAtHome();
  if (canOperate !== before.canOperate && login === before.login) rightsChanged();
  const scenes = list(readScene)(obj.lstScene);
  const lostRows = hadNullRows || (scenes ? scenes.length !== obj.lstScene?.length : obj.lstScene !== undefined);
  const saved = download.finish(scenes ?? [], { dropOthers: full && !lostRows });
  if (!scenes || lostRows || lostInReading(obj.lstScene, scenes)) setSceneListLastTime(NO_STAMP);
  else if (saved && stamp) setSceneListLastTime(stamp);
}
