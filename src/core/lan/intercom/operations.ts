// The intercom host's operations. Each takes the host's address first, and goes directly or over the relay.
import type { Reader } from '../../request/readers';
import { akuvoxGet, akuvoxPost, type Quietness } from './client';
import { readDevices, readKeySettings, readRooms, readScenes, readStatus } from './records';
import type { IntercomDevice, IntercomKey, IntercomRoom, IntercomScene } from './records';

export { akuvoxLogin } from './client';

const read =
  <T>(path: string, reader: Reader<T>) =>
  async (ip: string, options?: Quietness) =>
    reader(await akuvoxGet(ip, `/api/${path}`, options));

const write =
  <Row>(target: string, action: 'set' | 'del', field: string, fixed?: object) =>
  (ip: string, rows: readonly Row[]) =>
    akuvoxPost(ip, { target, action, data: { [field]: rows, ...fixed } });

export const getStatus = read('status/info', readStatus);
export const getKeySettings = read('phoneKeySettings/get', readKeySettings);
export const saveKeySettings = write<IntercomKey>('phoneKeySettings', 'set', 'keyData', { knobData: { id: '', name: '' } });
export const getDeviceList = read('phoneDeviceList/get', readDevices);
export const saveDevice = write<IntercomDevice>('phoneDeviceList', 'set', 'deviceList');
/** Devices and scenes are deleted by their ids. */
export const delDevice = write<string>('phoneDeviceList', 'del', 'deviceList');
export const getScenesList = read('phoneScenesList/get', readScenes);
export const saveScene = write<IntercomScene>('phoneScenesList', 'set', 'sceneList');
export const delScene = write<string>('phoneScenesList', 'del', 'sceneList');
export const getCrestonRooms = read('phoneCrestonRooms/get', readRooms);
/** Takes all rooms, because they replace those that the panel has. */
export const saveRooms = write<IntercomRoom>('phoneCrestonRooms', 'set', 'roomList');
