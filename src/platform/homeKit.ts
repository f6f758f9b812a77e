import { bridge, type Bridges } from './bridges';
import { os } from './deviceInfo';

export type HomeKitHome = {
  id: string;
  name: string;
  isPrimary?: boolean;
  roomCount?: number;
  accessoryCount?: number;
  /** Number of its scenes. */
  actionSetCount?: number;
};

export type HomeKitHomeDetail = {
  name: string;
  rooms: { uuid: string; name: string; accessoryIds: string[] }[];
  zones: { uuid: string; name: string; roomNames: string[] }[];
  accessories: unknown[];
  scenes: unknown[];
};

export type HomeKitBridgeEntry = { uuid?: string; identifier?: string; name?: string };

/** `uuid` is the app's own id. A scene that wasn't synced has none. */
export type HomeKitSceneEntry = { uuid?: string; name?: string };

/** `uuid` is the app's own id. */
type Item = { uuid: string; name: string };

/** A floor is a zone in Apple Home. */
export type HomeKitStructure =
  | { structureType: 'flat'; rooms: Item[] }
  | { structureType: 'multi_floor'; floors: (Item & { rooms: Item[] })[] };

/** An accessory has the device's `uuid` or its `identifier` as serial number. It belongs in the room `homeKitRoomName`. */
type Device = Item & { identifier: string } & Partial<
    Record<'openDeviceId' | 'roomId' | 'roomName' | 'floorName' | 'homeKitRoomName', string>
  >;
export type HomeKitDevices = { devices: Device[] };

/** All scenes that the user wants to have there for this bridge: what an earlier call has added and this one lacks, goes. */
export type HomeKitScenes = { bridgeId: string; scenes: Item[] };

type Created = 'created' | 'matched' | 'zoneCreated' | 'zoneAssigned';
type Changed = 'renamed' | 'moved' | 'synced' | 'skipped' | 'failed';
export type HomeKitCounter = Created | Changed | 'deleted' | 'deletedRooms' | 'deletedZones';

export type HomeKitSyncResult = {
  /** False if anything has failed. The user then sees those `details` whose status is "failed". */
  success: boolean;
  /** How often each was done. */
  summary?: Partial<Record<HomeKitCounter, number>>;
  details?: { id?: string; name?: string; status?: string; message?: string }[];
};

function homeKit(): Bridges['HomeKitBridge'] {
  if (os !== 'ios') throw new Error('HomeKitBridge is only available on iOS');
  const found = bridge('HomeKitBridge');
  if (!found) throw new Error('HomeKitBridge is undefined');
  return found;
}

const asJson = (payload: object | string) => (typeof payload === 'string' ? payload : JSON.stringify(payload));

/** Apple Home. Every operation rejects off iOS. */
export const HomeKitUtil = {
  checkAuthStatus: async () => homeKit().checkAuthStatus(),
  getHomeList: async () => homeKit().getHomeList(),
  getHomeStructure: async (homeId: string) => homeKit().getHomeStructure(homeId),
  cleanupEmptyRoomsAndZones: async (homeId: string) => homeKit().cleanupEmptyRoomsAndZones(homeId),
  getBridges: async (homeId: string) => homeKit().getBridges(homeId),
  getSceneList: async (homeId: string) => homeKit().getSceneList(homeId),
  syncHomeStruct: async (homeId: string, structure: HomeKitStructure | string, floorPrefix: boolean) =>
    homeKit().syncHomeStruct(homeId, asJson(structure), floorPrefix),
  syncDevice: async (homeId: string, devices: HomeKitDevices | string) => homeKit().syncDevice(homeId, asJson(devices)),
  syncScene: async (homeId: string, scenes: HomeKitScenes | string) => homeKit().syncScene(homeId, asJson(scenes)),
};
