// What is pushed while no channel listens is never sent again, so after every gap the app asks.
import { refreshDeviceAllVal } from '../home/refresh';
import { ServiceApi } from '../ServiceApi';
import { getHomeId, getToken } from '../session';

const WAIT_MS = { first: 300, longest: 30_000 };

/** The stores may be out of date. */
export let needRefreshVal = false;

let hearing = false;
/** Counts the gaps: an answer that was asked for before the last one proves nothing. */
let gaps = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
let wait = WAIT_MS.first;
let lastFailure = 0;

export function setNeedRefreshVal(needed: boolean) {
  needRefreshVal = needed;
  gaps++;
}

/** The cloud's pushes don't reach the stores from now on. */
export function notHearing() {
  hearing = false;
  callOffRetry();
  setNeedRefreshVal(true);
}

export function hearingAgain() {
  hearing = true;
  wait = WAIT_MS.first;
  void catchUp();
}

/** Loads what may have been missed. The mark stays until that has worked and the pushes have taken over. */
export async function catchUp() {
  callOffRetry();
  if (!needRefreshVal || !getToken() || !getHomeId()) return;
  if (!hearing) return void refreshDeviceAllVal();
  const gapsThen = gaps;
  const worked = await Promise.all([refreshDeviceAllVal(), refreshLists()]);
  if (gaps !== gapsThen) return;
  if (worked.every(Boolean)) needRefreshVal = false;
  else catchUpLater();
}

/** The main page's stamps say which lists have changed. */
const refreshLists = () =>
  ServiceApi.getMainPage({}, { silent: true, force: true }).then(
    () => true,
    () => false,
  );

/** Something that the stores needed hasn't come. Each time that this happens in a row, the wait is longer. */
export function catchUpLater() {
  setNeedRefreshVal(true);
  if (!hearing || retry) return;
  if (Date.now() - lastFailure > 2 * WAIT_MS.longest) wait = WAIT_MS.first;
  lastFailure = Date.now();
  retry = setTimeout(() => void catchUp(), wait);
  wait = Math.min(wait * 2, WAIT_MS.longest);
}

function callOffRetry() {
  clearTimeout(retry);
  retry = undefined;
}
