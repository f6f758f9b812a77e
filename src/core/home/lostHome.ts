import { getHomeId, setHomeId } from '../account/session';
import { app } from '../app';
import { emitMsg } from '../events/bus';
import { logEvent } from '../log';
import { wipeHomeSecrets } from '../storage/secrets';
import { wipeHomeData } from '../storage/setting';
import { getLastMainPage } from './mainPage';

/** The service needs a moment until it names another home. */
const NEXT_HOME_MS = 2000;

/** Removes all that the phone has stored of a home. Leave the home first, because that flushes its pending saves. */
export function forgetHome(homeId: string) {
  wipeHomeData(homeId);
  void wipeHomeSecrets(homeId);
}

/** The service has named another home, as when another phone has chosen it. What was opened in this one closes (`home_del`). */
export function leaveHome(next: string) {
  emitMsg('home_del', getHomeId());
  setHomeId(next);
}

/**
 * The user has no access to the current home any more. What was opened in it closes (`home_del`), its data are deleted, and a toast says so.
 * `next` is the home that the service has named in its place. Without it the main page is asked for one.
 */
export function loseHome(next?: string) {
  const lost = getHomeId();
  const name = getLastMainPage()?.homeName;
  logEvent(`Access to the home has ended: ${next === undefined ? 'a push said so' : 'the service no longer lists it'}.`);
  emitMsg('home_del', lost);
  setHomeId(next ?? '', next === undefined);
  forgetHome(lost);
  if (name) app.toast(app.text('home_lost', { value1: name }), 'center');
  if (next === undefined) setTimeout(() => getHomeId() || emitMsg('home_change', { homeId: '' }), NEXT_HOME_MS);
}
