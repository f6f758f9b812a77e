import { use, useEffect, useState } from 'react';
import { closeAllDialogs } from '#/common/overlay/closeAllDialogs';
import { bringToFront, WindowContext } from '#/common/overlay/windows';
import { addListener } from '#/core/events/bus';
import { changeIsTest } from '#/core/request/client';
import { globalData } from '#/core/globals';
import { publicParams } from '#/core/channel/publicParams';
import { saveHomeNow } from '#/core/home/saving';
import { loadStoredHome } from '#/core/home/start';
import { getIsTest, getToken, loadToken, useToken } from '#/core/account/session';
import { getSonosCloudLocalAutoSwitch } from '#/core/storage/settings';
import { useFollowPhoneLanguage } from '#/locales/language';
import { goTo, openForms } from '#/navigation/goTo';
import { leaveAll } from '#/navigation/leaveAll';
import { Navigation } from '#/navigation/Navigation';
import { loadScreen } from '#/navigation/screens';
import { isTab } from '#/navigation/tabs';
import { showAddress, startAddress } from '#/platform/address';
import { onBackground } from '#/platform/appState';
import { bridge } from '#/platform/bridges';
import type { LaunchProps } from '#/platform/launch';
import { followRelease } from '#/platform/release';
import { hideSplash } from '#/platform/splash';
import { followLinks } from './followLinks';
import { relayNativeEvents } from './relayNativeEvents';
import { isLinkable, loginRoutes, mainRoutes } from './routes';
import { startWindow } from './start';
import { needsLogin, startState } from './startState';
import { Window } from './Window';

/** The whole app. */
export function Main({ isDark, pageUrl }: LaunchProps) {
  useEffect(() => relayNativeEvents(), []);
  useEffect(() => onBackground(saveHomeNow), []);
  useEffect(() => addListener('istest_refresh', () => changeIsTest(getIsTest())).remove, []);
  useEffect(() => addListener('code_retried', () => void followRelease(mayLeave)).remove, []);
  return (
    <Window isDark={isDark} start={startMain}>
      <Running pageUrl={pageUrl} />
    </Window>
  );
}

/** Forms bring the code of this question. An old page can no longer load it, and the first screen does without. */
const mayLeave = async () => [...openForms][0]?.mayLeaveAll() ?? true;

/** What only the main window starts belongs here: channels, and the caches of the stored home. */
async function startMain() {
  // The first screen's code is loaded at the same time as the texts. If that fails, its route tries again and tells the user.
  loadToken()
    .then((token) => loadScreen(token ? 'Home' : 'Login'))
    .catch(() => {});
  globalData.supportSonosLocal = getSonosCloudLocalAutoSwitch();
  await startWindow();
  if (getToken()) loadStoredHome();
  bridge('WeChatBridge')?.registerApp?.();
}

function Running({ pageUrl }: Pick<LaunchProps, 'pageUrl'>) {
  const signedIn = useToken() !== '';
  const windowId = use(WindowContext);
  useFollowPhoneLanguage();
  useEffect(() => hideSplash(), []);
  useEffect(() => followLinks(windowId, pageUrl), [windowId, pageUrl]);
  useEffect(() => {
    const leaveLostHome = () => {
      bringToFront(windowId);
      leaveAll();
      goTo('Home');
    };
    return addListener('home_del', leaveLostHome).remove;
  }, [windowId]);
  useEffect(() => (signedIn ? startPhoneServices() : undefined), [signedIn]);
  return <StackOf key={String(signedIn)} signedIn={signedIn} />;
}

/** Push messages and the intercom's account last as long as the login. Their code isn't part of the first screen's download. */
function startPhoneServices() {
  let stop: (() => void) | undefined;
  let isOver = false;
  import('./phoneServices').then(
    ({ phoneServices }) => {
      if (!isOver) stop = phoneServices();
    },
    (error: unknown) => console.warn('Push messages and the intercom could not be started.', error),
  );
  return () => {
    isOver = true;
    stop?.();
  };
}

/** The address that the page was loaded with is followed once: at the start, or else after the first sign-in. */
let wanted = startAddress;

function StackOf({ signedIn }: { signedIn: boolean }) {
  const [initialState] = useState(() => startState(signedIn, wanted));
  useEffect(() => {
    if (wanted && (signedIn || !needsLogin(wanted))) wanted = undefined;
    return closeAllDialogs;
  }, [signedIn]);
  const routes = signedIn ? mainRoutes : loginRoutes;
  return (
    <Navigation
      routes={routes}
      tabs={signedIn}
      initialState={initialState}
      swipeBack={!signedIn}
      onRoutes={(open) => {
        // While a screen without an address is on top, a reload leads to the screen below.
        const shown = open.filter(({ name }) => isTab(name) || isLinkable(routes, name)).at(-1);
        if (shown) showAddress(shown, publicParams(shown.name, shown.params));
      }}
    />
  );
}
