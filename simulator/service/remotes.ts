// Scene remotes: which scenes their keys run, and which device they control.
import type { KeyBinding } from '#/service/device';
import type { Handlers } from '../cloud/handler';
import type { Context } from '../cloud/context';
import { candidate } from '../cloud/records';
import { deviceOf, managedHome } from '../cloud/things';
import { runScene, SceneType } from '../scene/run';
import { stateOf } from '../state';
import type { Device, Home } from '../world';

const controlledBy = stateOf((_remote: Device) => ({ ids: new Array<string>() }));

const bound = (home: Home, deviceId: unknown) => {
  const { ids } = controlledBy(deviceOf(home, deviceId));
  return home.devices.filter((device) => ids.includes(device.deviceId)).map((device) => candidate(home, device));
};

type Press = { funNo: string; funVal: string; funNoName: string; funValName: string };

const isOf =
  (deviceId: string, { funNo, funVal }: Pick<Press, 'funNo' | 'funVal'>) =>
  (trigger: { conditionId: string; funNo: string; funVal: string }) =>
    trigger.conditionId === deviceId && trigger.funNo === funNo && trigger.funVal === funVal;

const sceneOfKey = (home: Home, deviceId: string, press: Pick<Press, 'funNo' | 'funVal'>) =>
  home.scenes.find(({ triggerList }) => triggerList.some(isOf(deviceId, press)));

function bindingOf(home: Home, deviceId: string, press: Press): KeyBinding {
  const trigger = { ...press, conditionType: 1, conditionId: deviceId, compareType: 0, valType: '1' };
  return { ...trigger, sceneType: SceneType.special, sceneId: sceneOfKey(home, deviceId, press)?.sceneId };
}

/** The first two keys also know a long press, and the twelve after them aren't fitted. */
function pressesOf(keyNo: number, say: Context['say']): Press[] {
  if (keyNo >= 3 && keyNo <= 14) return [];
  const funNoName = say(`Key ${keyNo} `, `按键${keyNo}`);
  const click = { funNo: 'keyclick', funVal: `${keyNo}`, funNoName, funValName: say('pressed', '单击') };
  return keyNo > 2 ? [click] : [click, { ...click, funVal: `${keyNo}_long`, funValName: say('held', '长按') }];
}

export const remotes: Handlers<'device'> = {
  getRemoteKeyBindDTO: ({ deviceId, keyNo }, { home, say }) => ({
    list: pressesOf(Number(keyNo), say).map((press) => bindingOf(home, deviceOf(home, deviceId).deviceId, press)),
  }),

  getCommonRemoteKeyHasBindDTO({ deviceId, ...key }, { home, say }) {
    const funNo = key.funNo || 'keyclick';
    const funVal = key.funVal || '1';
    const names = { funNoName: say(`Key ${funVal}`, `按键${funVal}`), funValName: say(`Key ${funNo}`, `按键${funNo}`) };
    return { list: [bindingOf(home, deviceOf(home, deviceId).deviceId, { funNo, funVal, ...names })] };
  },

  triggerRemoteFunScene({ deviceId, funNo, funVal }, context) {
    const scene = sceneOfKey(context.home, deviceOf(context.home, deviceId).deviceId, { funNo, funVal });
    if (scene) runScene(context, context.home, scene.sceneId);
  },

  getHasBindDeviceList: ({ deviceId }, { home }) => bound(home, deviceId),
  getCanSelectBindDeviceList: ({ deviceId }, { home }) =>
    home.devices
      .filter((device) => device.deviceId !== deviceId && device.funs.some(({ funNo }) => funNo === 'switch'))
      .map((device) => candidate(home, device)),

  bindControlDevice({ deviceId, controlDeviceId }, context) {
    const home = managedHome(context);
    const remote = controlledBy(deviceOf(home, deviceId));
    remote.ids = [...new Set([...remote.ids, deviceOf(home, controlDeviceId).deviceId])];
  },
  unBindControlDevice({ deviceId, controlDeviceId }, context) {
    const remote = controlledBy(deviceOf(managedHome(context), deviceId));
    remote.ids = remote.ids.filter((id) => id !== controlDeviceId);
  },
};
