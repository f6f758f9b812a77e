import { emitMsg } from '../events/bus';
import { syncLoginStateToNative } from './handOver';
import { host } from '../host';
import { flag, headerText, number, secret, setting, text } from '../storage/setting';
import { useBusValue } from '../events/useBusValue';

const token = secret('userToken');
const storedMemberId = setting('memberId', text());
const storedHomeId = setting('homeId', headerText);
const signOuts = setting('signOutCount', number());
const testMode = setting('storageTest', flag);

// Served from memory: every request reads them, and a second window on the same store must not move this one to another home.
let memberId: string | undefined;
let homeId: string | undefined;

/** Start-up waits for this before anything asks for the token. */
export const loadToken = () => token.load();

export const getToken = () => token.get();
export const getMemberId = () => (memberId ??= storedMemberId.get());
export const getHomeId = () => (homeId ??= storedHomeId.get());

/** Changes with every sign-out, and outlasts a restart. */
export const getLoginNumber = signOuts.get;

export const useToken = () => useBusValue(['token_refresh'], getToken);
export const useHomeId = () => useBusValue(['setting_homeId'], getHomeId);

export async function setToken(next: string) {
  if (!next) signOuts.set(signOuts.get() + 1);
  const stored = token.set(next);
  const handed = next ? syncLoginStateToNative(next, getMemberId(), 'setToken') : setMemberId('');
  await Promise.all([stored, handed]);
  emitMsg('token_refresh', {});
}

export function setMemberId(next = '') {
  memberId = next;
  storedMemberId.set(next);
  return syncLoginStateToNative(getToken(), next, 'setMemberId');
}

const switchSteps = new Set<() => void>();

/** For stores and channels: runs inside `setHomeId`, so that nobody ever sees the old home's things under the new home's id. */
export function onHomeSwitch(step: () => void) {
  switchSteps.add(step);
  return () => void switchSteps.delete(step);
}

export function setHomeId(next: string, silent = false) {
  const previous = getHomeId();
  homeId = next;
  host.bridge('LoginBridge')?.saveHomeId?.(next);
  storedHomeId.set(next);
  if (next === previous) return;
  for (const step of switchSteps) step();
  if (!silent) emitMsg('home_change', { homeId: next });
}

/** Ends the login on this phone. The root then shows the sign-in screen. */
export function signOut(silent = false) {
  const done = setToken('');
  setHomeId('', silent);
  return done;
}

/** Call it before waiting for something: the function that it gives says whether login and home are still those of that moment. */
export function markHome() {
  const [tokenThen, homeThen] = [getToken(), getHomeId()];
  return () => getToken() === tokenThen && getHomeId() === homeThen;
}

export const { get: getIsTest, use: useIsTest } = testMode;

/** Flips the test mode. */
export function setIsTest() {
  testMode.set(!testMode.get());
  emitMsg('istest_refresh', {});
}

export async function initNativeStorage() {
  await syncLoginStateToNative(getToken(), getMemberId(), 'initNativeStorage');
  host.bridge('LoginBridge')?.saveHomeId?.(getHomeId());
}
