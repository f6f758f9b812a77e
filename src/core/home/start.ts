import { initDeviceListCache } from './devices';
import { readCachedMainPage } from './mainPage';
import { initSceneListCache } from './scenes';
import { loadLastValues } from './values';

/** All that the phone remembers of the current home, without a question to the service. */
export function loadStoredHome() {
  initDeviceListCache();
  initSceneListCache();
  loadLastValues();
  readCachedMainPage();
}
