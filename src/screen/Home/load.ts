// Nothing here rejects: the request itself tells the user of a failure, and the page stays as it is.
import { addListener } from '#/core/events/bus';
import { onChange } from '#/core/events/changes';
import { openMainPage } from '#/core/channel/firstLoad';
import { startGetHostIp } from '#/core/channel/local';
import { sleep } from '#/core/format/check';
import { getLastMainPage, setMainPage } from '#/core/home/mainPage';
import { readMainPage } from '#/core/home/readPages';
import { forgetListStamps } from '#/core/home/refresh';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getHomeId, getToken, rememberHome, setHomeId } from '#/core/account/session';
import type { MainPageInfo } from '#/service/main';
import { needsSetUp, switchNeedsLoad } from './rules';
import { getHomeRecommendSettingPopupShown } from './settings';

/** The homes for which a load is under way. */
const asked: string[] = [];
const failures = new Set<(homeId: string) => void>();

export function onLoadFailure(onFailure: (homeId: string) => void) {
  failures.add(onFailure);
  return () => void failures.delete(onFailure);
}

/**
 * Loads the main page. `loading` covers the screen with an overlay, for a page that is known to be wrong; otherwise the old page can be
 * used meanwhile. `silent` is for a load that the user hasn't asked for, `opens` for a home's first.
 */
export async function loadHomePage({ loading = false, silent = false, opens = false } = {}) {
  if (!getToken()) return;
  const homeId = getHomeId();
  asked.push(homeId);
  await (opens ? openMainPage() : ServiceApi.getMainPage({}, { loading, silent })).catch(() =>
    failures.forEach((onFailure) => onFailure(homeId)),
  );
  asked.splice(asked.indexOf(homeId), 1);
}

/** For pull-to-refresh: also downloads the lists that seem unchanged. */
export function reloadWholeHome() {
  forgetListStamps();
  return loadHomePage();
}

/** Loads the page again after a switch to another home, and whenever something on it has changed. Returns how to end that. */
export function followHome() {
  const ends = [
    addListener('home_change', ({ homeId }) => switchNeedsLoad(homeId, asked) && void loadHomePage({ opens: !!homeId })).remove,
    onChange(['homes', 'favourites', 'language'], () => loadHomePage({ silent: true })),
  ];
  return () => ends.forEach((end) => end());
}

async function refreshPart<Part extends 'weather' | 'banners'>(part: Part, ask: () => Promise<MainPageInfo[Part]>) {
  const isSameHome = rememberHome();
  const value = readMainPage({ [part]: await ask() })?.[part];
  const page = getLastMainPage();
  if (value && page && isSameHome()) setMainPage({ ...page, [part]: value });
}

export const refreshWeather = () => void refreshPart('weather', ServiceApi.getWeather);
export const refreshBanners = () => void refreshPart('banners', ServiceApi.getRecomBanners);

export async function switchHome(homeId: string) {
  const opens = homeId !== getHomeId();
  setHomeId(homeId);
  await loadHomePage({ opens });
  startGetHostIp();
  await sleep(200);
  if (homeId === getHomeId()) await checkRecommendOffer();
}

export async function checkRecommendOffer() {
  const homeId = getHomeId();
  if (!needsSetUp(getLastMainPage(), getHomeRecommendSettingPopupShown(homeId))) return;
  // If its code can't be loaded, the next check makes the offer.
  const setUp = await import('./setup/setUp').catch(() => undefined);
  if (homeId === getHomeId()) await setUp?.offerRecommendSettings(homeId);
}
