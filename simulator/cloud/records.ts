// The things of a home as the service sends them.
import { UnitType, type MainPageUnit, type UnitRef } from '#/service/main';
import type { DeviceRecord, RoomRecord, SceneRecord } from '#/service/records';
import { syncOf, SyncStatus } from '../scene/gatewaySync';
import { SceneType } from '../scene/run';
import { deviceIn, roomsOf, sceneIn, type Device, type Home, type Room, type Scene } from '../world';
import { categoryRecord } from './categories';
import { hasRight, type Context } from './context';
import { isFavourite } from './favourites';
import { fileUrl } from './files';

export const counted = (count: number, noun: string) => `${count} ${noun}${count === 1 ? '' : 's'}`;

export const mayEdit = ({ home, account }: Context) => hasRight(home, account, 'admin');

export function deviceRecord(home: Home, device: Device): DeviceRecord {
  const {
    deviceId,
    funs,
    values,
    inner: _inner,
    serial: _serial,
    door: _door,
    commands: _commands,
    properties: _properties,
    aliases: _aliases,
    offered,
    timers: _timers,
    bindings: _bindings,
    ...traits
  } = device;
  const roomName = roomsOf(home).find(({ structId }) => structId === device.roomId)?.structName ?? '';
  return {
    // The app keeps the old value of a field that is missing, so these are sent also when they are empty.
    iconIndex: '',
    hideStatus: false,
    ...traits,
    uuid: deviceId,
    roomName,
    desc: roomName,
    funList: funs.map((fun) => ({ ...fun, funVal: values[fun.funNo] })),
    mapFunValShowNames: Object.fromEntries(funs.flatMap(({ funNo, funVals }) => (funVals ? [[funNo, offered?.[funNo] ?? funVals]] : []))),
  };
}

export function sceneRecord(context: Context, scene: Scene): SceneRecord {
  const { sceneType, children } = scene;
  const actions = [scene, ...children].flatMap(({ resultList }) => resultList).length;
  return {
    uuid: scene.sceneId,
    name: scene.sceneName,
    desc: context.say(counted(actions, 'action'), `${actions}个动作`),
    iconIndex: scene.iconIndex,
    roomId: scene.structId,
    sceneType,
    childIdList: children.map(({ sceneId }) => sceneId),
    status: scene.status ?? 0,
    sceneStatus: scene.sceneStatus,
    loopSceneStatus: scene.looping ? 1 : 0,
    logicDistributedSyncStatus: syncOf(scene).status ?? (sceneType === SceneType.gateway ? SyncStatus.synced : undefined),
    canClick: scene.clientClick === 1,
    canControl: true,
    canEdit: mayEdit(context),
    forbidVoice: scene.forbidVoice ?? false,
    hideStatus: scene.hideStatus ?? 0,
    jumpUrl: scene.jumpUrl ?? '',
  };
}

/** Those run by a tap, and those run by their triggers. */
export function sceneLists(context: Context, scenes: Scene[]) {
  const records = scenes.map((scene) => sceneRecord(context, scene));
  return {
    sceneList: records.filter(({ canClick }) => canClick),
    linkSceneList: records.filter(({ canClick }) => !canClick),
    canEditScene: mayEdit(context),
  };
}

export function roomRecord(context: Context, room: Room): RoomRecord {
  const { home, say } = context;
  const devices = home.devices.filter(({ roomId, hideStatus }) => roomId === room.structId && !hideStatus).length;
  const bgUrl = fileUrl(context, room.bgFileId);
  return {
    uuid: room.structId,
    name: room.structName,
    desc: say(counted(devices, 'device'), `${devices}个设备`),
    parentId: home.floors.find(({ rooms }) => rooms.includes(room))?.structId,
    bgIndex: room.bgIndex ?? '',
    bgUrl,
    smallBgUrl: bgUrl,
    fav: isFavourite(context, UnitType.room, room.structId),
    showSetting: mayEdit(context),
  };
}

/** Undefined if it was deleted. */
export function unitOf(context: Context, { type, uuid }: UnitRef): MainPageUnit | undefined {
  const { home } = context;
  switch (type) {
    case UnitType.device: {
      const device = deviceIn(home, uuid);
      return device && { type, uuid, unit: deviceRecord(home, device) };
    }
    case UnitType.scene: {
      const scene = sceneIn(home, uuid);
      return scene && { type, uuid, unit: sceneRecord(context, scene) };
    }
    case UnitType.room: {
      const room = roomsOf(home).find(({ structId }) => structId === uuid);
      return room && { type, uuid, unit: roomRecord(context, room) };
    }
    case UnitType.category: {
      const unit = categoryRecord(context, uuid);
      return unit && { type, uuid, unit };
    }
  }
}

/** A device that may be chosen for something. */
export const candidate = (home: Home, device: Device) => ({
  ...deviceRecord(home, device),
  name: device.name,
  iconIndex: device.iconIndex?.toString(),
});
