// Outdoor stations and their passwords for visitors, and what the entries of an intercom panel stand for.
import encodeQR from 'qr';
import type { IntercomKeyMap, IntercomTempKey } from '#/service/akuvox';
import { fileUrl, keepFile } from '../cloud/files';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf } from '../cloud/things';
import { stateOf } from '../state';
import { now, type Device } from '../world';

const stationOf = stateOf((_station: Device) => ({
  names: { 10: 'Cellar', 2: 'Gate' } as Record<string, string>,
  keys: [
    { beginTime: '2026-01-01 08:00:00', endTime: '2035-01-01 18:00:00', tempKey: '482913', counts: 5 },
    { beginTime: '2025-01-01 08:00:00', endTime: '2025-01-02 18:00:00', tempKey: '771204', counts: 1 },
  ] as IntercomTempKey[],
  made: 0,
}));

/** The picture of a password, made when it is first shown. */
const pictureOf = stateOf((_key: IntercomTempKey) => ({ fileId: '' }));

/** By map type: 1 devices, 2 scenes. */
const mapsOf = stateOf((_panel: Device) => new Map<string, IntercomKeyMap[]>());

export const doorStations: Handlers<'akuvox'> = {
  getAkuvoxConfigDTO: ({ deviceId }, { home }) => ({ showNameConfig: true, netSwitchList: stationOf(deviceOf(home, deviceId)).names }),
  updateAkuvoxNetSwitchConfigName({ deviceId, key, name }, context) {
    stationOf(deviceOf(managedHome(context), deviceId)).names[key] = nameOf(name);
  },

  getTempKeyList({ deviceId }, context) {
    const { home, world } = context;
    return stationOf(deviceOf(home, deviceId)).keys.map((key) => {
      const picture = pictureOf(key);
      picture.fileId ||= keepFile(world, 'image/gif', encodeQR(key.tempKey, 'gif', { scale: 12 }));
      const valid = Date.parse(String(key.endTime).replace(' ', 'T')) > now(world);
      return { ...key, valid, qrcodeUrl: fileUrl(context, picture.fileId) };
    });
  },
  addTempKey({ deviceId, beginTime, endTime, counts }, context) {
    const station = stationOf(deviceOf(managedHome(context), deviceId));
    if (!(Number(counts) > 0)) refuse('How often may it be used?', '请选择有效次数');
    station.made++;
    station.keys.push({ beginTime, endTime, counts: Number(counts), tempKey: String(600_000 + 7919 * station.made) });
  },
  delTempKey({ deviceId, tempKey }, context) {
    const { keys } = stationOf(deviceOf(managedHome(context), deviceId));
    const place = keys.findIndex((key) => key.tempKey === tempKey);
    if (place < 0) refuse('This password does not exist.', '密码不存在');
    keys.splice(place, 1);
  },

  getRotateMapList: ({ deviceId, mapType }, { home }) => ({ list: mapsOf(deviceOf(home, deviceId)).get(mapType) ?? [] }),
  bindMapByAkuvoxKey({ deviceId, akuvoxKey, mapType, mapKey }, context) {
    const maps = mapsOf(deviceOf(managedHome(context), deviceId));
    const others = (maps.get(mapType) ?? []).filter((map) => map.akuvoxKey !== akuvoxKey);
    maps.set(mapType, [...others, { akuvoxKey, mapKey }]);
  },
  delMapByAkuvoxKey({ deviceId, akuvoxKey, mapType }, context) {
    const maps = mapsOf(deviceOf(managedHome(context), deviceId));
    maps.set(
      mapType,
      (maps.get(mapType) ?? []).filter((map) => map.akuvoxKey !== akuvoxKey),
    );
  },
};
