// The phone takes the door calls of the current home through a SIP account on the native side. Its password goes nowhere else.
import type { SipAccount } from '#/service/akuvox';
import { getHomeId, rememberHome } from '../account/session';
import { app } from '../app';
import { addListener } from '../events/bus';
import { onChange } from '../events/changes';
import { ServiceApi } from '../request/ServiceApi';

const ignore = () => {};

const intercom = () => app.bridge('AkuvoxBridge');
const quit = () => intercom()?.quitSIPAccount?.(ignore, ignore);

/**
 * Keeps the account in step with the home and the app's foreground state. The returned function quits it.
 * What it logs is for tracing a call that didn't come: every start and sleep passes through these states, so none is a warning.
 */
export function followSipAccount(onAppState: (callback: (state: string) => void) => () => void) {
  let latest = 0;
  /** The bridge remembers an account that was quit, and a reconnect would bring it back. */
  let mayReconnect = true;
  /** The home whose account the bridge holds. */
  let accountHome = getHomeId();
  let lastRequestFailed = false;

  function drop() {
    mayReconnect = false;
    quit();
  }

  function setAccount(account: SipAccount) {
    mayReconnect = true;
    accountHome = getHomeId();
    const { user_sip = '', display_name = '', sip_passwd = '', sip_server = '', rtsp_server = '' } = account;
    const login = [user_sip, display_name, sip_passwd, sip_server] as const;
    if (app.os === 'android') {
      console.debug(`getAkuvoxSipDTO setSIPAccount sip:${user_sip}`);
      intercom()?.setSIPAccount?.(...login, rtsp_server, ignore, ignore);
    } else {
      const { sip_server_ipv6 = '', rtsp_server_ipv6 = '', trans_type = '' } = account;
      intercom()?.setSIPAccount?.(...login, sip_server_ipv6, rtsp_server, rtsp_server_ipv6, trans_type, ignore, ignore);
    }
  }

  async function register() {
    const run = ++latest;
    const isSameHome = rememberHome();
    if (!getHomeId()) {
      console.debug('initAkuvox no homeId');
      return drop();
    }
    const account = await ServiceApi.getAkuvoxSipDTO({}, { silent: true }).catch(() => 'failed' as const);
    if (run !== latest || !isSameHome()) return;
    lastRequestFailed = account === 'failed';
    if (account === 'failed') {
      console.error('getAkuvoxSipDTO error');
      // The account stays only if it is this home's: the phone must not ring for the door of the home that it has left.
      if (accountHome !== getHomeId()) drop();
    } else if (account) setAccount(account);
    else if (app.os === 'android') {
      console.debug('getAkuvoxSipDTO quitSIPAccount');
      drop();
    }
  }

  function followForeground(state: string) {
    if (state === 'active' && lastRequestFailed) void register();
    if (app.os !== 'android') return;
    if (state !== 'active') {
      console.debug('useAkuvox unactive quitSIPAccount');
      quit();
    } else if (mayReconnect) {
      console.debug('useAkuvox active reConnectSIPAccount');
      intercom()?.reConnectSIPAccount?.(ignore, ignore);
    }
  }

  if (!intercom()) return ignore;
  void register();
  const ends = [addListener('home_change', () => void register()).remove, onChange('homes', register), onAppState(followForeground)];
  return () => {
    latest++;
    ends.forEach((end) => end());
    quit();
  };
}
