import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { storedRecord } from '../cloud/storedRecord';
import { deviceOf, managedHome, withHidden } from '../cloud/things';
import { stateOf } from '../state';
import { roomsOf, type Device, type Home } from '../world';
import { voiceCandidates } from './voice';

const screenHost = storedRecord(() => ({ canAuthVoice: true, canNotifyPic: true, picNum: 0, showBroadCastSetting: true }));

export const pad: Handlers<'pad'> & Handlers<'pic'> = {
  getPadConfigDTO: screenHost.read,
  notifyPadPic({ deviceId, filePath }, context) {
    const album = screenHost.of(onlineHost(context, deviceId));
    if (!filePath || album.picNum >= 20) refuse('The album is full.', '相册已满');
    album.picNum++;
  },
};

/** What each host's voice control may reach, by kind: 1 devices, 2 scenes. */
const voiceMapsOf = stateOf((_host: Device) => new Map<string, readonly string[]>());

export const musicSettings: Pick<
  Handlers<'music'>,
  'getSbkConfigDTO' | 'musicGetVoiceMapSelectList' | 'musicUpdateDeviceVoiceMaps' | 'resetMusic'
> = {
  getSbkConfigDTO: screenHost.read,
  musicGetVoiceMapSelectList: ({ deviceId, type }, { home }) => ({
    lst: voiceCandidates(home, type, voiceMapsOf(deviceOf(home, deviceId)).get(type)),
  }),
  musicUpdateDeviceVoiceMaps({ deviceId, type, body }, context) {
    const home = managedHome(context);
    const maps = voiceMapsOf(deviceOf(home, deviceId));
    maps.set(type, withHidden(home, body, maps.get(type)));
  },
  resetMusic: ({ deviceId }, context) => void onlineHost(context, deviceId),
};

function onlineIn(home: Home, deviceId: string) {
  const device = deviceOf(home, deviceId);
  if (!device.online) refuse(`${device.name} is offline.`, '设备已离线');
  return device;
}

const onlineHost = (context: Context, deviceId: string) => onlineIn(managedHome(context), deviceId);

/** The players that play together, with the one that leads them first. */
const groupsOf = stateOf((_home: Home): string[][] => []);

const groupOf = (home: Home, deviceId: string) => groupsOf(home).find(([leader]) => leader === deviceId) ?? [];

function regroup(home: Home, deviceId: string, others: readonly string[]) {
  const left = groupsOf(home).filter(([leader]) => leader !== deviceId);
  groupsOf(home).splice(0, Infinity, ...left, ...(others.length ? [[deviceId, ...others]] : []));
}

export const sonosGroups: Pick<
  Handlers<'sonos'>,
  'getConfigDTO' | 'getSelectGroupPlayerList' | 'setGroupPlayers' | 'removeGroupPlayers'
> = {
  getConfigDTO({ deviceId }, { home }) {
    const grouped = groupOf(home, deviceOf(home, deviceId).deviceId).length > 0;
    return { showCreateGroup: !grouped, showManageGroup: grouped, showRemoveGroup: grouped, showBroadCastSetting: true };
  },
  getSelectGroupPlayerList: ({ deviceId }, { home }) => ({
    lst: home.devices
      .filter((device) => device.pageType === 'sonos' && device.deviceId !== deviceId)
      .map((device) => ({
        uuid: device.deviceId,
        name: device.name,
        roomId: device.roomId,
        desc: roomsOf(home).find(({ structId }) => structId === device.roomId)?.structName,
        selected: groupOf(home, deviceId).includes(device.deviceId),
      })),
  }),
  setGroupPlayers({ deviceId, selectIds }, { home }) {
    const others = [selectIds ?? []].flat().filter(Boolean);
    regroup(home, onlineIn(home, deviceId).deviceId, withHidden(home, others, groupOf(home, deviceId)));
  },
  removeGroupPlayers: ({ deviceId }, { home }) => regroup(home, onlineIn(home, deviceId).deviceId, []),
};
