import { emitMsg } from '../events/bus';
import { syncLoginStateToNative } from './syncLoginToNative';
import { app } from '../app';
import { forgetSecrets, secret, wipeSecrets } from '../storage/secrets';
import { flag, headerText, loginSetting, number, setting, text, wipeLoginData } from '../storage/setting';
import { useBusValue } from '../events/useBusValue';

const token = secret('userToken');
const storedMemberId = loginSetting('memberId', text());
const storedHomeId = loginSetting('homeId', headerText);
const signOutCount = setting('signOutCount', number());
/** Incremented whenever the stored token changes, in whichever browser window. */
const storedTokenVersion = setting('tokenVersion', number());
const testMode = setting('storageTest', flag);

// Cached in memory: every request reads them, and another window on the same store must not change this one's home or login.
let memberId: string | undefined;
let homeId: string | undefined;
let loginNumber: number | undefined;
let tokenVersion: number | undefined;

/** Start-up awaits this before anything calls `getToken`. */
export function loadToken() {
  tokenVersion ??= storedTokenVersion.get();
  return token.load();
}

export const getToken = () => token.get();
export const getMemberId = () => (memberId ??= storedMemberId.get());
export const getHomeId = () => (homeId ??= storedHomeId.get());

/** Identifies the login: it changes with every sign-out and survives a restart. */
export const getLoginNumber = () => (loginNumber ??= signOutCount.get());

export const useToken = () => useBusValue(['token_refresh'], getToken);
export const useHomeId = () => useBusValue(['setting_homeId'], getHomeId);

/** Whether another window has signed in or out since this one got its token. */
const isStaleWindow = () => tokenVersion !== undefined && tokenVersion !== storedTokenVersion.get();

/** Removes everything that the phone stores for the login: secrets, the offline cache and the cached homes. */
function wipeStoredLogin() {
  loginNumber = signOutCount.get() + 1;
  signOutCount.set(loginNumber);
  wipeLoginData();
  return wipeSecrets();
}

/** Signs in, or replaces the token of the current login. An empty token ends the login. */
export async function setToken(next: string) {
  const wiped = !next || isStaleWindow() ? wipeStoredLogin() : undefined;
  tokenVersion = storedTokenVersion.get() + 1;
  storedTokenVersion.set(tokenVersion);
  const stored = token.set(next);
  if (next) syncLoginStateToNative(next, getMemberId(), 'setToken');
  else setMemberId('');
  await Promise.all([wiped, stored]);
  emitMsg('token_refresh', {});
}

export function setMemberId(next = '') {
  memberId = next;
  storedMemberId.set(next);
  syncLoginStateToNative(getToken(), next, 'setMemberId');
}

const switchHandlers = new Set<() => void>();

/** For stores and channels. Handlers run synchronously inside `setHomeId`, so the old home's data is never visible under the new id. */
export function onHomeSwitch(handler: () => void) {
  switchHandlers.add(handler);
  return () => void switchHandlers.delete(handler);
}

function switchHomeInMemory(next: string, silent: boolean) {
  if (next === getHomeId()) return;
  homeId = next;
  for (const handler of switchHandlers) handler();
  if (!silent) emitMsg('home_change', { homeId: next });
}

export function setHomeId(next: string, silent = false) {
  // Reads the previous id into memory before the stored one is overwritten.
  getHomeId();
  app.bridge('LoginBridge')?.saveHomeId?.(next);
  storedHomeId.set(next);
  switchHomeInMemory(next, silent);
}

/** Ends the login on this phone and wipes its data. The root then shows the sign-in screen. */
export function signOut(silent = false) {
  const done = setToken('');
  setHomeId('', silent);
  // Leaving the home has flushed its pending saves.
  wipeLoginData();
  return done;
}

/** The service has rejected this window's token. If the store holds another window's newer login, that one is left alone. */
export function expireLogin() {
  if (!isStaleWindow()) return void signOut();
  forgetSecrets();
  memberId = '';
  loginNumber = undefined;
  switchHomeInMemory('', false);
  emitMsg('setting_homeId');
  emitMsg('token_refresh', {});
}

/** Call it before an `await`. The returned function says whether login and home are still the same. */
export function rememberHome() {
  const tokenThen = getToken();
  const homeThen = getHomeId();
  return () => getToken() === tokenThen && getHomeId() === homeThen;
}

/** Like `rememberHome`, but the function says whether the home has been left. If there was none, it always says no. */
export function trackLeaving() {
  const isSameHome = rememberHome();
  return getHomeId() ? () => !isSameHome() : () => false;
}

export const { get: getIsTest, use: useIsTest } = testMode;

/** Toggles the test mode. */
export function toggleIsTest() {
  testMode.set(!testMode.get());
  emitMsg('istest_refresh', {});
}

export function initNativeStorage() {
  syncLoginStateToNative(getToken(), getMemberId(), 'initNativeStorage');
  app.bridge('LoginBridge')?.saveHomeId?.(getHomeId());
}
