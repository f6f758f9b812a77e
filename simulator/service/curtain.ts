import { addDevice } from '../changes';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf, roomOf } from '../cloud/things';
import { makeDevices } from '../device/make';
import { stateOf } from '../state';
import type { Device } from '../world';
import { boundTo } from './deviceBindings';

/** `halves` are the curtains that the user combined, the fabric one first. They stay devices of their own when the pair is deleted. */
const settingsOf = stateOf((_device: Device): { mode: string; halves?: string[] } => ({ mode: '0' }));

const modesOf = ({ say }: Context): Record<string, string> => ({ 0: say('Forward', '正转'), 1: say('Reverse', '反转') });

export const curtain: Handlers<'curtain'> & Handlers<'device'> = {
  getCurtainExConfig({ deviceId }, context) {
    const { home } = context;
    const modes = modesOf(context);
    const bound = (bindKey: string) => boundTo(home, deviceId, { bindType: '', bindKey });
    const controlModeName = modes[settingsOf(deviceOf(home, deviceId)).mode];
    return { canSetControlMode: true, modes, controlModeName, openList: bound('open'), closeList: bound('close') };
  },

  setCurtainControlMode({ deviceId, funVal }, context) {
    if (!Object.hasOwn(modesOf(context), funVal)) refuse('The curtain has no such mode.', '窗帘不支持该模式');
    settingsOf(deviceOf(managedHome(context), deviceId)).mode = funVal;
  },

  getCurtainChildDevice({ deviceId }, { home }) {
    const parts = home.devices.filter(({ parentId }) => parentId === deviceId).map((part) => part.deviceId);
    const [fabric, sheer] = settingsOf(deviceOf(home, deviceId)).halves ?? parts;
    return { 1: fabric, 2: sheer };
  },

  addCurtainSet({ deviceIds, deviceName, homeStructId }, context) {
    const home = managedHome(context);
    const halves = [...new Set(deviceIds)].map((id) => deviceOf(home, id).deviceId);
    if (halves.length !== 2) refuse('Choose two curtains.', '请选择两个窗帘');
    const [pair] = makeDevices(context.world, 'double_curtain', nameOf(deviceName), { roomId: roomOf(home, homeStructId).structId });
    settingsOf(pair).halves = halves;
    addDevice(context, home, pair);
  },
};
