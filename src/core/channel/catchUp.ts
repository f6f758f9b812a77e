// The service never repeats a push, so whatever changed while the channel was down has to be requested.
// A part of the home becomes stale when pushes stop or when its request fails. `catchUp` reloads the stale parts silently.
import { UnitType } from '#/service/main';
import { getToken, rememberHome } from '../account/session';
import { emitMsg } from '../events/bus';
import { repeatingFailed, type HomePart } from '../home/loadFailure';
import { getLastMainPage } from '../home/mainPage';
import { refreshAllDeviceCache, refreshDeviceAllVal, refreshScenesCache } from '../home/refresh';
import { getAndRefreshRoomList } from '../request/operations/room';
import { ServiceApi } from '../request/ServiceApi';
import { createBackoff } from './backoff';
import { beginCatchUp, beginGap, catchUpFailed, endCutOff, endGap } from './cutOff';
import { shareMainPageRequest } from './firstLoad';

const inBackground = { silent: true, fresh: true };

/** None of these rejects. What is to be repeated comes back through the event `home_load_failed`, which calls `retryLater`. */
const reload: Record<HomePart, () => unknown> = {
  mainPage: () => shareMainPageRequest(ServiceApi.getMainPage({}, inBackground)),
  async values() {
    const isSameHome = rememberHome();
    if ((await refreshDeviceAllVal()) || !receivingPushes || !isSameHome()) return;
    // A request that has failed has made them stale again. A home without devices has none.
    if (stale.has('values')) catchUpFailed();
    else endCutOff();
  },
  rooms: () => repeatingFailed('rooms', getAndRefreshRoomList(inBackground)).catch(() => undefined),
  devices: () => refreshAllDeviceCache(true, getLastMainPage()?.homeSyncTime?.device),
  scenes: () => refreshScenesCache(true, getLastMainPage()?.homeSyncTime?.scene),
};

/** After a change of the home's rooms. A room's card on the main page has its own copy of the name and the picture. */
export async function reloadRooms() {
  const { list = [], recomList = [] } = getLastMainPage() ?? {};
  const showsRoom = [...list, ...recomList].some(({ type }) => type === UnitType.room);
  await Promise.all([getAndRefreshRoomList(inBackground), showsRoom && ServiceApi.getMainPage({}, inBackground)]).catch(() =>
    // The main page brings the rooms with it.
    retryLater('mainPage'),
  );
}

/** Loading the main page reloads these too, as far as its sync stamps say that they have changed. */
const COVERED_BY_MAIN_PAGE = ['rooms', 'devices', 'scenes'] as const;

const stale = new Set<HomePart>();
const retry = createBackoff({ firstMs: 300, longestMs: 30_000 });
let receivingPushes = false;
/** Whether open screens may be out of date. After a start or a change of the home they load anyway. */
let missedPushes = false;

export const setMissedPushes = (missed: boolean) => void (missedPushes = missed);

/**
 * For a registration that was refused: the home or the login may have ended, and the answer tells which. Also for a user without a home, whom
 * somebody may have invited since.
 */
export const askForHome = () => reload.mainPage();

/** Whether a part of the home is waiting to be reloaded. */
export const isHomeStale = () => stale.size > 0;

/** Marks the whole home as stale, because pushes may have been missed. */
export const markHomeStale = () => void stale.add('mainPage').add('values');

export function pushesStopped() {
  missedPushes ||= receivingPushes;
  beginGap({ wasReceiving: receivingPushes });
  receivingPushes = false;
  markHomeStale();
}

export function pushesResumed() {
  receivingPushes = true;
  if (stale.has('values')) beginCatchUp();
  else endGap();
  retry.reset();
  catchUp();
  if (missedPushes) emitMsg('pushes_missed');
  missedPushes = false;
}

export function catchUp() {
  retry.cancel();
  if (!getToken() || !stale.size) return;
  // Without pushes everything stays stale until the next registration, so only what the user looks at is loaded.
  if (!receivingPushes) return void reload[getLastMainPage()?.homeId ? 'values' : 'mainPage']();

  if (stale.has('mainPage')) for (const part of COVERED_BY_MAIN_PAGE) stale.delete(part);
  // The main page goes first: its response then finds the values already requested, and doesn't request them again.
  if (stale.delete('mainPage')) reload.mainPage();
  for (const part of stale) reload[part]();
  stale.clear();
}

export function retryLater(part: HomePart) {
  stale.add(part);
  // While the channel is down, the next registration catches up. But a first start can't register until a main page names the home.
  if (receivingPushes || !getLastMainPage()?.homeId) retry.schedule(catchUp);
}
