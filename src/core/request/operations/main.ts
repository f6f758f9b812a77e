import { main, UnitType, type MainPageInfo, type MainPageUnit, type UnitList } from '#/service/main';
import { call, type CallOptions } from '../call';
import { globalData } from '../../globals';
import { getDeviceList, mergeDevices } from '../../home/devices';
import { repeatingFailed } from '../../home/loadFailure';
import { forgetHome, leaveHome, loseHome } from '../../home/lostHome';
import { devicesOf, getLastMainPage, setMainPage, readCachedMainPage, mergeUnknownScenes } from '../../home/mainPage';
import { readMainPage } from '../../home/readPages';
import { followListLanguage, refreshAllDeviceCache, refreshScenesCache } from '../../home/refresh';
import { getSceneList } from '../../home/scenes';
import { networkFirst } from '../networkFirst';
import type { Operation } from '../ServiceApi';
import { getHomeId, getToken, setHomeId } from '../../account/session';
import { matches } from '../../format/matches';
import { setSunTime } from '../../format/time';
import { getAndRefreshRoomList } from './room';

let pageAsOf = 0;

/** The main page names the current home, and triggers the refresh of its rooms, devices and scenes. */
function storeMainPage(page: MainPageInfo, asOf: number, { silent }: CallOptions = {}) {
  if (asOf < pageAsOf) return;
  pageAsOf = asOf;
  const before = getHomeId();
  const named = String(page.homeId ?? '');
  const homesBefore = getLastMainPage()?.homeList ?? [];
  if (before && before !== named) {
    if (page.homeList?.some(({ value }) => value === before)) leaveHome(named);
    else loseHome(named);
  } else setHomeId(named);
  for (const { value } of homesBefore) if (value !== named && page.homeList?.every((home) => home.value !== value)) forgetHome(value);
  // After a failure the stored floors stay.
  if (page.homeId) repeatingFailed('rooms', getAndRefreshRoomList({ silent })).catch(() => undefined);
  mergeDevices(devicesOf(page), asOf);
  mergeUnknownScenes(page, asOf);
  followListLanguage();
  void refreshAllDeviceCache(true, page.homeSyncTime?.device, asOf);
  void refreshScenesCache(true, page.homeSyncTime?.scene);
  globalData.supportHttpPost = page.supportHttpPost ?? false;
  if (page.weather) setSunTime(page.weather);
  setMainPage(page, asOf);
}

/** Screens render `useMainPage()`, not this result, which may be a late response for the previous home. */
const getMainPage: Operation<typeof main.getMainPage> = (_, options) => {
  const token = getToken();
  const page = networkFirst(main.getMainPage, {}, options, {
    // To an account without a home the service may answer nothing at all. That alone is no reason to take a home away.
    read: (answer) => readMainPage(answer ?? (getHomeId() ? undefined : {})),
    cached: readCachedMainPage,
    store: (page, asOf) => storeMainPage(page, asOf, options),
    outlivesSwitch: ({ homeId = '' }) => token === getToken() && homeId === getHomeId(),
  });
  return repeatingFailed('mainPage', page);
};

export function searchLocalUnits(key: string, limit: number): UnitList {
  if (!key.trim()) return { list: [] };
  const isFound = ({ name, desc }: { name?: string; desc?: string }) => matches(name, key) || matches(desc, key);
  const scenes = getSceneList()
    .filter(isFound)
    .map((unit): MainPageUnit => ({ type: UnitType.scene, uuid: unit.uuid, unit }));
  const devices = getDeviceList()
    .filter(isFound)
    .map((unit): MainPageUnit => ({ type: UnitType.device, uuid: unit.uuid, unit }));
  return { list: [...scenes, ...devices].slice(0, limit) };
}

const searchUnitsTop: Operation<typeof main.searchUnitsTop> = (fields, options) =>
  call(main.searchUnitsTop, fields, options).catch(() => searchLocalUnits(String(fields.key ?? ''), 10));

const searchUnits: Operation<typeof main.searchUnits> = (fields, options) =>
  call(main.searchUnits, fields, options).catch(() => searchLocalUnits(String(fields.key ?? ''), 500));

export const mainOperations = { getMainPage, searchUnitsTop, searchUnits };
