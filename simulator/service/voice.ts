import type { CoopAuthUser } from '#/service/voice';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome, withHidden } from '../cloud/things';
import { stateOf } from '../state';
import { roomsOf, type Account, type Home } from '../world';

/** The ids that each voice platform may reach. */
export const voiceMapsOf = stateOf((_home: Home) => new Map<string, string[]>());

/** Accounts at voice platforms that may act for this one. */
const coopUsersOf = stateOf((_account: Account): CoopAuthUser[] => [
  { id: '1', name: 'Living room speaker', canModifyName: true },
  { id: '2', name: 'Grandmother', canModifyName: false },
]);

/** The security device that an Apple Home bridge shows. */
const boundSecurityOf = stateOf((_home: Home) => new Map<string, string>());

const bridges = [
  { uuid: 'HTG0001', name: 'Gateway' },
  { uuid: 'BR0002', name: 'Garage bridge' },
];

/** Of our own bridges the service knows the settings, though they are no devices of the home. */
export const bridgeConfigs = new Map([['HTG0001', { uuid: 'HTG0001', name: 'Gateway', verName: '2.0.3' }]]);

const platforms = [
  { appId: 'homekit', name: ['Apple Home', '苹果家庭'], supportDevice: true, supportScene: true, needUId: false },
  { appId: 'xiaodu', name: ['Xiaodu', '小度'], supportDevice: true, supportScene: true, needUId: true },
  { appId: 'ruying', name: ['Ruying', '如影'], supportDevice: true, supportScene: false, needUId: true },
] as const;

/** There is one for each platform, kind (1 devices, 2 scenes), user and bridge. */
type MapName = Record<'appId' | 'type' | 'uid' | 'netDeviceId', string>;

function keyOf({ appId, type, uid, netDeviceId }: MapName) {
  if (!platforms.some((each) => each.appId === appId)) refuse('This platform is not supported.', '不支持该语音平台');
  return JSON.stringify([appId, type, uid, netDeviceId]);
}

const roomName = (home: Home, roomId?: string) => roomsOf(home).find(({ structId }) => structId === roomId)?.structName;

/** The devices, or with the type 2 the scenes, that voice control can be allowed to reach. */
export function voiceCandidates(home: Home, type: string, chosen: readonly string[] = []) {
  const all =
    type === '2'
      ? home.scenes
          .filter(({ clientClick }) => clientClick === 1)
          .map((scene) => ({
            uuid: scene.sceneId,
            name: scene.sceneName,
            iconIndex: scene.iconIndex,
            roomId: scene.structId,
            disabled: scene.forbidVoice,
          }))
      : home.devices.map((device) => ({
          uuid: device.deviceId,
          name: device.name,
          iconIndex: String(device.iconIndex ?? ''),
          categoryId: device.categoryId,
          roomId: device.roomId,
          disabled: device.forbidVoice,
        }));
  return all.map((each) => ({ ...each, desc: roomName(home, each.roomId), selected: chosen.includes(each.uuid) }));
}

export const voice: Handlers<'voice'> = {
  getSupportVoiceAppList: (_, { say }) => platforms.map(({ name, ...platform }) => ({ ...platform, appName: say(name[0], name[1]) })),

  getNetDeviceList: ({ appId }) => ({ list: appId === 'homekit' ? bridges : [] }),

  resetHomeKit({ netDeviceId }, context) {
    const home = managedHome(context);
    for (const key of voiceMapsOf(home).keys()) {
      const [appId, , , bridge] = JSON.parse(key) as string[];
      if (appId === 'homekit' && (!netDeviceId || bridge === netDeviceId)) voiceMapsOf(home).delete(key);
    }
  },

  getVoiceAuthInfo: (_, { home }) => ({ canUseVoice: home.devices.length > 0 }),

  getVoiceNotifySelectDeviceList: (_, { home }) => ({
    devices: home.devices
      .filter(({ categoryId }) => categoryId === '5')
      .map(({ deviceId, name, roomId }) => ({ deviceId, title: name, desc: roomName(home, roomId) })),
  }),

  voiceGetVoiceMapSelectList: (name, { home }) => ({ lst: voiceCandidates(home, name.type, voiceMapsOf(home).get(keyOf(name))) }),

  voiceUpdateDeviceVoiceMaps({ body, ...name }, context) {
    // A user's own map is theirs.
    const home = name.uid ? context.home : managedHome(context);
    const maps = voiceMapsOf(home);
    maps.set(keyOf(name), withHidden(home, body, maps.get(keyOf(name))));
  },

  getCoopAuthUsers: (_, { account }) => coopUsersOf(account),

  modifyCoopAuthUserName({ id, name }, { account }) {
    const user = coopUsersOf(account).find((each) => each.id === id);
    if (!user?.canModifyName || !name.trim()) refuse('This name cannot be changed.', '该名称不可修改');
    user.name = name.trim();
  },
};

export const voiceSecurity: Handlers<'device'> = {
  getHostSecurityDeviceHomeDeviceId: ({ hostId }, { home }) => boundSecurityOf(home).get(hostId) ?? '',
  bindHostSecurityDevice({ hostId, homeDeviceId }, context) {
    boundSecurityOf(managedHome(context)).set(hostId, homeDeviceId);
  },
};
