import { useEffect, useState } from 'react';
import { addListener } from '#/core/bus';
import { changeIsTest } from '#/core/client';
import { getIsTest, getToken, useToken } from '#/core/session';
import { useFollowPhoneLanguage } from '#/locales/language';
import { Navigation } from '#/navigation/Navigation';
import { loginRoutes, mainRoutes } from '#/navigation/routes';
import { loadScreen } from '#/navigation/screens';
import { needsLogin, startState } from '#/navigation/startState';
import { showAddress, startAddress } from '#/platform/address';
import type { LaunchProps } from '#/platform/launch';
import { hideSplash } from '#/platform/splash';
import { relayNativeEvents } from './relayNativeEvents';
import { startWindow } from './start';
import { Window } from './Window';

/** The whole app. */
export function Main({ isDark }: LaunchProps) {
  useEffect(() => relayNativeEvents(), []);
  useEffect(() => addListener('istest_refresh', () => changeIsTest(getIsTest())).remove, []);
  return (
    <Window isDark={isDark} start={startMain}>
      <Running />
    </Window>
  );
}

/** What only the main window starts belongs here: channels, and the caches of the stored home. */
async function startMain() {
  await startWindow();
  // Its code travels while the frame is drawn. Should it fail, the route tries again and tells.
  loadScreen(getToken() ? 'Home' : 'Login').catch(() => {});
}

function Running() {
  const signedIn = useToken() !== '';
  useFollowPhoneLanguage();
  useEffect(() => hideSplash(), []);
  return <StackOf key={String(signedIn)} signedIn={signedIn} />;
}

/** The address is followed once: at the start, or else after the first sign-in. */
let wanted = startAddress;

function StackOf({ signedIn }: { signedIn: boolean }) {
  const [initialState] = useState(() => startState(signedIn, wanted));
  useEffect(() => {
    if (wanted && (signedIn || !needsLogin(wanted))) wanted = undefined;
  }, [signedIn]);
  return <Navigation routes={signedIn ? mainRoutes : loginRoutes} initialState={initialState} onTop={showAddress} />;
}
