import { UnitType, type MainPageInfo, type MainPageUnit } from '#/service/main';
import { addListener, emitMsg, notifySubscribers } from '../events/bus';
import { cacheEntry } from '../request/networkFirst';
import { getHomeId, onHomeSwitch } from '../account/session';
import { setSunTime } from '../format/time';
import { useBusValue } from '../events/useBusValue';
import { deviceListCache, mergeDevices } from './devices';
import { readMainPage } from './readPages';
import { getScene, sceneListCache, updateScenesCache } from './scenes';
import { storable } from './storable';
import { CACHE_TIMESTAMP } from './values';

const entry = cacheEntry<MainPageInfo>('getMainPage');
/** `asOf` is the timestamp of the page's request. A cached page has none. */
let known: { page: MainPageInfo | undefined; asOf?: number } | undefined;

/** The current home's latest main page, from memory or else from the offline cache. */
export const getLastMainPage = () => (known ??= { page: [readMainPage(entry.read())].find((page) => page?.homeId) }).page;

export const useMainPage = () => useBusValue(['main_page_refresh'], getLastMainPage);

export const devicesOf = (page: MainPageInfo) => page.list?.flatMap((unit) => (unit.type === UnitType.device ? unit.unit : []));

/** Adds the page's unknown scenes to the store, so that a favourite has a name before the scene list arrives. */
export function mergeUnknownScenes(page: MainPageInfo, asOf: number) {
  const unknown = page.list?.flatMap((unit) => (unit.type === UnitType.scene && !getScene(unit.uuid) ? unit.unit : []));
  updateScenesCache(unknown, false, asOf);
}

/** Returns the latest main page, and merges its devices and scenes into their stores. */
export function readCachedMainPage() {
  const page = getLastMainPage();
  if (!page?.homeId) return undefined;
  mergeDevices(devicesOf(page), CACHE_TIMESTAMP);
  mergeUnknownScenes(page, CACHE_TIMESTAMP);
  if (page.weather) setSunTime(page.weather);
  return page;
}

const storableUnit = (unit: MainPageUnit) => (unit.type === UnitType.device && unit.unit ? { ...unit, unit: storable(unit.unit) } : unit);

const stores = { [UnitType.device]: deviceListCache, [UnitType.scene]: sceneListCache };

/** The same page when none of its devices and scenes has been deleted since `asOf`. */
function withoutDeleted(page: MainPageInfo, asOf = CACHE_TIMESTAMP): MainPageInfo {
  const exists = ({ type, uuid }: MainPageUnit) =>
    (type !== UnitType.device && type !== UnitType.scene) || !stores[type].removedSince(uuid, asOf);
  if ([page.list, page.recomList].every((units) => !units || units.every(exists))) return page;
  return { ...page, list: page.list?.filter(exists), recomList: page.recomList?.filter(exists) };
}

export function setMainPage(given: MainPageInfo, asOf = known?.asOf) {
  const page = withoutDeleted(given, asOf);
  known = { page, asOf };
  emitMsg('main_page_refresh');
  if (getHomeId()) entry.write({ ...page, list: page.list?.map(storableUnit), recomList: page.recomList?.map(storableUnit) });
}

function dropDeleted() {
  const page = known?.page;
  if (page && withoutDeleted(page, known?.asOf) !== page) setMainPage(page);
}

addListener('devices_refresh', dropDeleted);
addListener('scene_refresh', dropDeleted);

function forget() {
  known = undefined;
  notifySubscribers('main_page_refresh');
}

onHomeSwitch(forget);
// Signing out without a home triggers no home switch.
addListener('token_refresh', () => getHomeId() || forget());
