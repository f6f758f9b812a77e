// The intercom host's lists. Its rows have more fields than we read, and are written back with them.
import { list, openRecord, record, text, textOrNumber } from '../../request/readers';

type Id = string | number;

/** `type` 3 binds an entry of the device list, 2 a scene. An unbound key has an empty `id`, `name` and `type`. */
export type IntercomKey = { selectedIndex?: Id; id?: Id; name?: string; type?: Id };

/** `location` is the id of a room in the host's own list. */
export type IntercomDevice = { deviceId?: Id; location?: Id; name?: string; type?: string; subType?: string };
export type IntercomScene = { id?: Id; name?: string };
export type IntercomRoom = { id?: Id; name?: string; isDefault?: unknown };
export type IntercomStatus = { Product?: { FirmwareVersion?: string } };

const functionList = list(openRecord<IntercomKey>({ selectedIndex: textOrNumber, id: textOrNumber, name: text, type: textOrNumber }));
const deviceList = list(
  openRecord<IntercomDevice>({ deviceId: textOrNumber, location: textOrNumber, name: text, type: text, subType: text }),
);
const sceneList = list(openRecord<IntercomScene>({ id: textOrNumber, name: text }));
export const roomList = list(openRecord<IntercomRoom>({ id: textOrNumber, name: text, isDefault: (value) => value }));

export const readKeySettings = record({ functionList, deviceList, sceneList });
export const readDevices = record({ deviceList });
export const readScenes = record({ sceneList });
export const readRooms = record({ roomList });
export const readStatus = record({ Product: record({ FirmwareVersion: text }) });
