// The phone takes the door calls of the current home through a SIP account on the native side. Its password goes nowhere else.
import type { SipAccount } from '#/service/akuvox';
import { getHomeId, markHome } from '../account/session';
import { addListener } from '../events/bus';
import { host } from '../host';
import { ServiceApi } from '../request/ServiceApi';

const ignore = () => {};

/** The bridge's arguments, in order. */
const fields = {
  android: ['user_sip', 'display_name', 'sip_passwd', 'sip_server', 'rtsp_server'],
  ios: ['user_sip', 'display_name', 'sip_passwd', 'sip_server', 'sip_server_ipv6', 'rtsp_server', 'rtsp_server_ipv6', 'trans_type'],
} as const;

const intercom = () => host.bridge('AkuvoxBridge');
const quit = () => intercom()?.quitSIPAccount?.(ignore, ignore);

/** Keeps the account in step with the home and the app's foreground state. The returned function quits it. */
export function followSipAccount(onAppState: (hear: (state: string) => void) => () => void) {
  let latest = 0;
  /** The bridge remembers an account that was quit, and a reconnect would bring it back. */
  let mayReconnect = true;

  function drop() {
    mayReconnect = false;
    quit();
  }

  function setAccount(account: SipAccount) {
    mayReconnect = true;
    intercom()?.setSIPAccount?.(...fields[host.os].map((name) => account[name] ?? ''), ignore, ignore);
  }

  async function register() {
    const [own, isSameHome] = [++latest, markHome()];
    if (!getHomeId()) return drop();
    try {
      const account = await ServiceApi.getAkuvoxSipDTO({}, { silent: true });
      if (own !== latest || !isSameHome()) return;
      if (account) setAccount(account);
      else if (host.os === 'android') drop();
    } catch {
      console.warn('getAkuvoxSipDTO error');
    }
  }

  function followForeground(state: string) {
    if (host.os !== 'android') return;
    if (state !== 'active') quit();
    else if (mayReconnect) intercom()?.reConnectSIPAccount?.(ignore, ignore);
  }

  if (!intercom()) return ignore;
  void register();
  const ends = [addListener('home_change', () => void register()).remove, onAppState(followForeground)];
  return () => {
    latest++;
    ends.forEach((end) => end());
    quit();
  };
}
