import { loadStoredDevices } from './devices';
import { readCachedMainPage } from './mainPage';
import { loadStoredScenes } from './scenes';
import { loadLastValues } from './values';

/** Loads everything stored for the current home. Sends no request. */
export function loadStoredHome() {
  loadStoredDevices();
  loadStoredScenes();
  loadLastValues();
  readCachedMainPage();
}
