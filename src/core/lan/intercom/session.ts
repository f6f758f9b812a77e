// Who may talk to an intercom panel: its own login, which is among the device's properties.
import { onHomeSwitch } from '../../account/session';
import { md5 } from '../../format/md5';
import { ServiceApi } from '../../request/ServiceApi';
import { setAkuvoxIp, setAkuvoxPwd, setAkuvoxUser } from '../../storage/settings';
import type { Quietness } from './client';
import { setIsNewPatch } from './firmware';
import { akuvoxLogin, getStatus } from './operations';

/** The panel that the stored login is for. */
let current: { deviceId: string; address: Promise<string> } | undefined;
onHomeSwitch(() => (current = undefined));

async function logIn(deviceId: string, options?: Quietness) {
  const { ip = '', login_name = '', login_pwd = '' } = await ServiceApi.getDeviceProperties({ deviceId }, options);
  if (!ip) return '';
  setAkuvoxIp(ip);
  setAkuvoxUser(login_name);
  await setAkuvoxPwd(md5(login_pwd));
  await akuvoxLogin(ip, options);
  // A panel whose status can't be read is taken for one with newer firmware.
  setIsNewPatch(await getStatus(ip, options).catch(() => undefined));
  return ip;
}

/**
 * Loads the panel's current address and password and logs in. Gives the address, or an empty text if it has none. Rejects when the panel
 * doesn't answer.
 */
export function logInToIntercom(deviceId: string, options?: Quietness) {
  const address = logIn(deviceId, options);
  const session = { deviceId, address };
  current = session;
  address.catch(() => {
    if (current === session) current = undefined;
  });
  return address;
}

/** The address for the further screens of a panel, which need no second login. */
export const intercomAddress = (deviceId: string, options?: Quietness) =>
  current?.deviceId === deviceId ? current.address : logInToIntercom(deviceId, options);
