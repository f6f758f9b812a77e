// What is pushed while no channel listens is never sent again, so after every gap the app asks.
import { isInternetSucc } from '../globals';
import { getLastMainPage } from '../home/mainPage';
import { refreshDeviceAllVal } from '../home/refresh';
import { ServiceApi } from '../request/ServiceApi';
import { getHomeId, getToken } from '../account/session';

const WAIT_MS = { first: 300, longest: 30_000 };
/** How long a home that opens waits for its registration, and how long the catch-up's main page is good for it. */
const OPENING_MS = { wait: 1000, good: 5000 };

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
  // In this order the main page finds the values asked for, and doesn't ask again.
  const lists = refreshLists();
  opening?.settle(lists);
  const worked = await Promise.all([lists, refreshDeviceAllVal()]);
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

let opening: { at: number; caughtUp: Promise<boolean>; settle: (worked: boolean | Promise<boolean>) => void } | undefined;

/** A registration is on its way, and its catch-up will load the main page. */
export function expectRegistration() {
  let settle: NonNullable<typeof opening>['settle'] = () => {};
  const caughtUp = new Promise<boolean>((resolve) => (settle = resolve));
  opening = { at: Date.now(), caughtUp, settle };
  setTimeout(settle, OPENING_MS.wait, false);
}

/** The first main page after a start or a switch. Where a stored one shows, the catch-up's is taken, which would only repeat it all. */
export async function openMainPage() {
  const mine = opening;
  if (mine && Date.now() - mine.at < OPENING_MS.good && getLastMainPage()) {
    // Connecting takes some round trips, and the values are what people look at.
    if (!isInternetSucc) void refreshDeviceAllVal();
    // Another home that has opened meanwhile loads for itself.
    if ((await mine.caughtUp) || opening !== mine) return;
  }
  await ServiceApi.getMainPage();
}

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
