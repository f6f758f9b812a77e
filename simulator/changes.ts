// Whatever changes a device's or a scene's record ends in one of these: the list's stamp moves, and the phones are told.
import { Modify } from './announce';
import type { Simulation } from './simulation';
import type { Device, Home, Scene } from './world';

export function stamp(home: Home, list: keyof Home['stamps']) {
  home.stamps[list] = Math.max(home.stamps[list] + 1, Date.now());
}

export function deviceChanged({ announce }: Simulation, home: Home, { deviceId }: Device, modifyType: number = Modify.changed) {
  stamp(home, 'device');
  announce(home.homeId, 'device_modify', { deviceId, innerDeviceId: deviceId, modifyType });
}

export function addDevice(simulation: Simulation, home: Home, device: Device) {
  home.devices.push(device);
  deviceChanged(simulation, home, device, Modify.added);
  simulation.announce(home.homeId, 'device_add', { deviceId: device.deviceId });
}

/** Its children go with it, and scenes forget it. The devices that a gateway had stay. */
export function removeDevice(simulation: Simulation, home: Home, device: Device) {
  const { deviceId } = device;
  home.devices = home.devices.filter((each) => each !== device);
  home.favourites = home.favourites.filter(({ uuid }) => uuid !== deviceId);
  deviceChanged(simulation, home, device, Modify.deleted);
  simulation.announce(home.homeId, 'device_deleted', { deviceId });

  for (const scene of home.scenes) {
    const using = [scene, ...scene.children].filter(({ resultList }) => resultList.some(({ resultId }) => resultId === deviceId));
    for (const state of using) state.resultList = state.resultList.filter(({ resultId }) => resultId !== deviceId);
    if (using.length > 0) sceneChanged(simulation, home, scene);
  }
  for (const child of home.devices.filter(({ parentId }) => parentId === deviceId))
    if (device.wirelessCategoryId === 'gateway') child.parentId = undefined;
    else removeDevice(simulation, home, child);
}

export function setOnline({ announce }: Simulation, home: Home, device: Device, online: boolean) {
  device.online = online;
  stamp(home, 'device');
  announce(home.homeId, 'device_onoffline', { deviceId: device.deviceId, online });
}

export function sceneChanged({ announce }: Simulation, home: Home, { sceneId }: Scene, modifyType: number = Modify.changed) {
  stamp(home, 'scene');
  announce(home.homeId, 'scene_modify', { sceneId, modifyType, updateType: 1 });
}

export function removeScene(simulation: Simulation, home: Home, scene: Scene) {
  home.scenes = home.scenes.filter((each) => each !== scene);
  home.favourites = home.favourites.filter(({ uuid }) => uuid !== scene.sceneId);
  sceneChanged(simulation, home, scene, Modify.deleted);
}

/** Tells one person's phones that their rights in a home have changed, or that they have lost it. */
export const accessChanged = ({ announce }: Simulation, { homeId }: Home, memberId: string, how: 'changed' | 'lost') =>
  announce(homeId, 'home_auth_modify', { homeId, memberId, authModifyType: how === 'lost' ? Modify.deleted : Modify.changed });
