// What is pushed while no channel listens is never sent again, so after every gap the app asks.
import { refreshDeviceAllVal } from '../home/refresh';
import { ServiceApi } from '../ServiceApi';
import { getHomeId, getToken } from '../session';

const LONGEST_WAIT_MS = 10_000;

/** The stored values may be out of date. */
export let needRefreshVal = false;

/** Devices, scenes and rooms may be, too. */
let needRefreshLists = false;
let hearing = false;
/** Counts the gaps: an answer that was asked for before the last one proves nothing. */
let gaps = 0;
let retry: ReturnType<typeof setTimeout> | undefined;

export function setNeedRefreshVal(needed: boolean) {
  needRefreshVal = needed;
  gaps++;
}

/** The cloud's pushes don't reach the stores from now on. */
export function notHearing() {
  hearing = false;
  clearTimeout(retry);
  setNeedRefreshVal(true);
}

export function lostConnection() {
  needRefreshLists = true;
  notHearing();
}

export function hearingAgain() {
  hearing = true;
  void catchUp();
}

/** Loads what may have been missed. The marks stay until that has worked and the pushes have taken over. */
export async function catchUp(wait = 500) {
  clearTimeout(retry);
  if (!getToken() || !getHomeId()) return;
  const [gapsThen, heardThen] = [gaps, hearing];
  const [values, lists] = await Promise.all([!needRefreshVal || refreshDeviceAllVal(), !needRefreshLists || !hearing || refreshLists()]);
  if (gaps !== gapsThen || !heardThen) return;
  if (values) needRefreshVal = false;
  if (lists) needRefreshLists = false;
  clearTimeout(retry);
  if (!values || !lists) retry = setTimeout(() => void catchUp(Math.min(wait * 2, LONGEST_WAIT_MS)), wait);
}

/** The main page's stamps say which lists have changed. */
const refreshLists = () =>
  ServiceApi.getMainPage({}, { silent: true, force: true }).then(
    () => true,
    () => false,
  );
