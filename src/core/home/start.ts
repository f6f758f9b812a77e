import { initDeviceListCache } from './devices';
import { readCachedMainPage } from './mainPage';
import { initSceneListCache } from './scenes';
import { loadLastValues } from './values';

/** Loads everything stored for the current home. Sends no request. */
export function loadStoredHome() {
  initDeviceListCache();
  initSceneListCache();
  loadLastValues();
  readCachedMainPage();
}
