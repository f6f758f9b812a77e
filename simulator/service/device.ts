import { UnitType } from '#/service/main';
import { favour, unfavour } from '../cloud/favourites';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { deviceRecord, sceneLists } from '../cloud/records';
import { holderOf } from '../device/wirelessFacts';
import { deviceOf, pageOf } from '../cloud/things';
import { isVariable } from '../scene/variables';
import { hasQuirk } from '../quirks';
import type { Scene } from '../world';

/** The home's own list. */
const listedDevices = (context: Context) =>
  hasQuirk(context, 'ownDevices')
    ? context.home.devices.filter((device) => !isVariable(device) && (!device.parentId || holderOf(context.home, device)))
    : context.home.devices;

const concerns = (scene: Scene, deviceId: string) =>
  scene.triggerList.some(({ conditionId }) => conditionId === deviceId) ||
  [scene, ...scene.children].some(({ resultList }) => resultList.some(({ resultId }) => resultId === deviceId));

export const device: Handlers<'device'> = {
  getAllDeviceList: ({ page }, context) => pageOf(listedDevices(context), page, 100).list.map((each) => deviceRecord(context.home, each)),

  getAllDeviceFunValMap: (_, { home }) =>
    Object.fromEntries(home.devices.map(({ deviceId, values }) => [deviceId, Object.keys(values).length > 0 ? values : null])),

  getDeviceDetail: ({ deviceId }, { home }) => deviceRecord(home, deviceOf(home, deviceId)),
  getDevicePageInfo: ({ deviceId }, { home }) => deviceRecord(home, deviceOf(home, deviceId)),

  getSceneListByDeviceId({ deviceId }, context) {
    const { home } = context;
    deviceOf(home, deviceId);
    return sceneLists(
      context,
      home.scenes.filter((scene) => concerns(scene, deviceId)),
    );
  },

  favDevice: ({ ids }, context) =>
    favour(
      context,
      UnitType.device,
      ids.map((id) => deviceOf(context.home, id).deviceId),
    ),
  unFavDevice: ({ ids }, context) => unfavour(context, UnitType.device, ids),
};
