import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome } from '../cloud/things';
import { firmwareOf, isRestarting, NEWEST } from '../device/wirelessFacts';
import { now } from '../world';

const INSTALL_MS = 15_000;
/** While it restarts it doesn't answer: the check in the middle of the upgrade fails. */
const RESTART_MS = [7000, 13_000] as const;

const newest = ({ origin }: Context) => ({ verName: NEWEST, downUrl: `${origin.replace('http:', 'https:')}/firmware/${NEWEST}.bin` });

export const firmware: Handlers<'wireless'> & Handlers<'host'> & Handlers<'fwVerUpgrade'> = {
  getLastNewVerInfo({ deviceId }, context) {
    deviceOf(context.home, deviceId);
    return { ...newest(context), canUpdateByHost: true };
  },

  getHostLastNewVerInfo: () => ({ verName: NEWEST }),

  getHostCurVer({ hostId }, { world, home }) {
    const gateway = deviceOf(home, hostId);
    if (isRestarting(world, gateway)) refuse('The gateway does not answer.', '网关无响应');
    return { verName: firmwareOf(gateway).verName };
  },

  upgradeHost({ hostId, updateVer }, context) {
    const installed = firmwareOf(deviceOf(managedHome(context), hostId));
    if (updateVer !== NEWEST) refuse('This version does not exist.', '版本不存在');
    const [from, until] = RESTART_MS.map((ms) => now(context.world) + ms);
    Object.assign(installed, { restartFrom: from, restartUntil: until });
    context.after(INSTALL_MS, () => (installed.verName = updateVer));
  },

  startOTA({ deviceId, targetVer }, context) {
    const installed = firmwareOf(deviceOf(managedHome(context), deviceId));
    context.after(INSTALL_MS, () => (installed.verName = targetVer));
  },

  /** The phone says that it has transferred a device's firmware. */
  reportUpdateResult({ deviceId, verName, result }, context) {
    if (result === '1') firmwareOf(deviceOf(managedHome(context), deviceId)).verName = verName;
  },
};
