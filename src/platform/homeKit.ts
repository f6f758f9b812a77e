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

/** For a scene that the app has put there, `uuid` is the app's own id. */
export type HomeKitSceneEntry = { uuid?: string; name?: string };

export type HomeKitSyncResult = {
  success: boolean;
  /** Number of scenes by what was done with them. */
  summary?: Record<string, number>;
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
  syncHomeStruct: async (homeId: string, structure: object | string, floorPrefix: boolean) =>
    homeKit().syncHomeStruct(homeId, asJson(structure), floorPrefix),
  syncDevice: async (homeId: string, devices: object | string) => homeKit().syncDevice(homeId, asJson(devices)),
  syncScene: async (homeId: string, scenes: object | string) => homeKit().syncScene(homeId, asJson(scenes)),
};
