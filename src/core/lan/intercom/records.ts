// The intercom host's lists. Its rows have more fields than we read, and are written back with them.
import { list, openRecord, record, text, textOrNumber } from '../../request/readers';

type Id = string | number;

/** `type` 3 binds an entry of the device list, 2 a scene. An unbound key has an empty `id`, `name` and `type`. */
export type IntercomKey = { selectedIndex?: Id; id?: Id; name?: string; type?: Id };

/** `location` is the id of a room in the host's own list. */
export type IntercomDevice = {
  deviceId?: Id;
  location?: Id;
  /** The room's name, which some entries have beside its id. */
  room?: string;
  name?: string;
  type?: string;
  subType?: string;
  serverUrl?: string;
  /** 1 for a favourite. */
  favorite?: Id;
};

export type IntercomScene = {
  id?: Id;
  name?: string;
  imgId?: Id;
  hasStatus?: string;
  serverUrl?: string;
  /** A list with the id of one room. */
  room_id?: Id[];
  favorite?: Id;
};
export type IntercomRoom = { id?: Id; name?: string; isDefault?: unknown };
export type IntercomStatus = { Product?: { FirmwareVersion?: string } };

const functionList = list(openRecord<IntercomKey>({ selectedIndex: textOrNumber, id: textOrNumber, name: text, type: textOrNumber }));
const deviceList = list(
  openRecord<IntercomDevice>({
    deviceId: textOrNumber,
    location: textOrNumber,
    room: text,
    name: text,
    type: text,
    subType: text,
    serverUrl: text,
    favorite: textOrNumber,
  }),
);
const sceneList = list(
  openRecord<IntercomScene>({
    id: textOrNumber,
    name: text,
    imgId: textOrNumber,
    hasStatus: text,
    serverUrl: text,
    room_id: list(textOrNumber),
    favorite: textOrNumber,
  }),
);
const roomList = list(openRecord<IntercomRoom>({ id: textOrNumber, name: text, isDefault: (value) => value }));

export const readKeySettings = record({ functionList, deviceList, sceneList });
export const readDevices = record({ deviceList });
export const readScenes = record({ sceneList });
export const readRooms = record({ roomList });
export const readStatus = record({ Product: record({ FirmwareVersion: text }) });
