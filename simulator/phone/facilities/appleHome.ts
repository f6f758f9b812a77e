import { stateOf } from '../../state';
import { makeAppleHomes } from '../appleHome';
import { choice, freeText, type Behaviour } from '../facility';
import type { Phone } from '../phone';

export const appleHomesOf = stateOf((phone: Phone) => makeAppleHomes(() => phone.state.appleHomeRefuses));

/** Apple Home and Siri, which only an iPhone has. */
export const appleHome = {
  settings: {
    appleHome: choice('Apple Home', ['homes', 'Two homes'], ['empty', 'No home'], ['refused', 'Access refused']),
    appleHomeRefuses: freeText('Apple Home refuses the item named'),
  },
  start(phone: Phone): Behaviour {
    const homes = () => appleHomesOf(phone);
    return {
      bridges: {
        HomeKitBridge: {
          checkAuthStatus: { only: 'ios', run: async () => phone.state.appleHome !== 'refused' },
          getHomeList: { only: 'ios', run: async () => (phone.state.appleHome === 'homes' ? homes().list() : []) },
          getHomeStructure: {
            only: 'ios',
            args: 'homeId',
            async run(homeId) {
              const { name, rooms, zones, scenes } = homes().homeOf(homeId);
              return { name, rooms, zones, scenes, accessories: rooms.flatMap(({ accessoryIds }) => accessoryIds) };
            },
          },
          cleanupEmptyRoomsAndZones: { only: 'ios', args: 'homeId', run: async (homeId) => homes().cleanUp(homeId) },
          getBridges: { only: 'ios', args: 'homeId', run: async (homeId) => homes().homeOf(homeId).bridges },
          getSceneList: { only: 'ios', args: 'homeId', run: async (homeId) => homes().homeOf(homeId).scenes },
          syncHomeStruct: {
            only: 'ios',
            args: 'homeId structure floorPrefix',
            run: async (homeId, structure, floorPrefix) => homes().syncStruct(homeId, JSON.parse(structure), floorPrefix),
          },
          syncDevice: {
            only: 'ios',
            args: 'homeId devices',
            run: async (homeId, devices) => homes().syncDevices(homeId, JSON.parse(devices).devices),
          },
          syncScene: {
            only: 'ios',
            args: 'homeId scenes',
            run: async (homeId, scenes) => homes().syncScenes(homeId, JSON.parse(scenes).scenes),
          },
        },
        SiriBridge: { presentShortcut: { only: 'ios', page: 'Add to Siri', args: 'sceneId sceneName' } },
      },
    };
  },
};
