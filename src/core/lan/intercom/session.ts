// Who may talk to an intercom panel: its own login, which is among the device's properties.
import { onHomeSwitch } from '../../account/session';
import { md5 } from '../../format/md5';
import { ServiceApi } from '../../request/ServiceApi';
import { setAkuvoxIp, setAkuvoxPwd, setAkuvoxUser } from '../../storage/settings';
import type { Quietness } from './client';
import { setIsNewPatch } from './firmware';
import { akuvoxLogin, getStatus } from './operations';

/** The panel that the stored login is for. */
let entered: { deviceId: string; address: Promise<string> } | undefined;
onHomeSwitch(() => (entered = undefined));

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
export function enterIntercom(deviceId: string, options?: Quietness) {
  const address = logIn(deviceId, options);
  const visit = { deviceId, address };
  entered = visit;
  address.catch(() => {
    if (entered === visit) entered = undefined;
  });
  return address;
}

/** The address for the further screens of a panel, which need no second login. */
export const intercomAddress = (deviceId: string, options?: Quietness) =>
  entered?.deviceId === deviceId ? entered.address : enterIntercom(deviceId, options);
