import type { Operations } from '#/service';
import type { DeviceRecord } from '#/service/records';
import type { Effect } from './call';
import { checkTrueOrFalse } from '../format/check';
import { changeDeviceRecord, mergeDevices } from '../home/devices';
import { readDevice, readProperties } from '../home/readRecords';
import { getRoomListFromCache } from '../home/rooms';
import { updateScenesCache } from '../home/scenes';

type Updating = Extract<Operations[keyof Operations], { updates: string }>;

const change = (deviceId: unknown, part: Partial<DeviceRecord>, asOf?: number) => changeDeviceRecord(String(deviceId), part, { asOf });

const nameOfRoom = (roomId: unknown) =>
  getRoomListFromCache()
    .flatMap(({ rooms }) => rooms ?? [])
    .find(({ uuid }) => uuid === roomId)?.name;

/** The store updates that follow a successful request, by the name in a row's `updates`. */
export const effects: { [Name in Updating['updates']]: Effect<Extract<Updating, { updates: Name }>> } = {
  'device.name': (_, { deviceId, name }) => change(deviceId, { name: String(name) }),
  'device.room': (_, { deviceId, structId }) => change(deviceId, { roomId: String(structId), roomName: nameOfRoom(structId) }),
  'device.icon': (_, { deviceId, iconIndex }) =>
    change(deviceId, { iconIndex: typeof iconIndex === 'number' ? iconIndex : String(iconIndex ?? '') }),
  'device.hidden': (_, { deviceId, hideStatus }) => change(deviceId, { hideStatus: Number(hideStatus) > 0 }),
  'device.uncounted': (_, { deviceId, status }) => change(deviceId, { forbidStatStatus: checkTrueOrFalse(status) }),
  'device.properties': (properties, { deviceId }, asOf) => change(deviceId, { properties: readProperties(properties) ?? {} }, asOf),
  'device.props': (answer, { deviceId }, asOf) =>
    answer?.props &&
    change(deviceId, { properties: readProperties(Object.fromEntries(answer.props.map(({ key, value }) => [key, value]))) }, asOf),
  'device.wireless': (answer, _, asOf) => mergeDevices([...(answer?.deviceList ?? []), ...(answer?.groupList ?? [])].map(readDevice), asOf),
  'device.children': (answer, _, asOf) => mergeDevices(answer?.deviceList?.map(readDevice), asOf),
  'device.scenes': (lists, _, asOf) => updateScenesCache([...(lists?.sceneList ?? []), ...(lists?.linkSceneList ?? [])], false, asOf),
};
