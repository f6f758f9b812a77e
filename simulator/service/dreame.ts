import type { CleanRegion } from '#/service/dreame';
import type { Context } from '../cloud/context';
import { text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { control } from '../device/control';
import { mayBeLate } from '../quirks/device';
import { stateOf } from '../state';
import type { Device } from '../world';

/** The maker's cloud knows a robot by another id than the app. */
const robotOf = ({ home }: Context, openDeviceId: unknown) =>
  home.devices.find((device) => device.openDeviceId === text(openDeviceId)) ?? refuse('This robot does not exist.', '机器人不存在');

const propertiesOf = stateOf((_robot: Device): Record<string, string> => ({
  back_wash_type: '1',
  backwash_area_or_time: '15',
  auto_dry: '1',
  super_wash: '1',
  base_station_setup_automatic_dust_collection: '1',
  base_station_setup_automatic_mop_washing: '1',
  base_station_setup_automatically_add_cleaning_solution: '0',
  base_station_setup_drying_time: '3',
  base_station_setup_mop_cleaning_setting_smart_mop_cleaning: '0',
  base_station_setup_mop_water_temperature: '2',
}));

const regions: CleanRegion[] = [
  { areaId: '1', type: 1, index: 0 },
  { areaId: '2', type: 4, index: 0 },
  { areaId: '3', type: 2, index: 0 },
  { areaId: '4', type: 2, index: 1 },
  { areaId: '5', name: 'Reading corner', type: 3, index: 0 },
];

export const dreame: Handlers<'dreame'> = {
  getAllProperties: ({ deviceId }, context) => propertiesOf(robotOf(context, deviceId)),
  getProp: ({ deviceId, propKey }, context) => propertiesOf(robotOf(context, deviceId))[text(propKey)],

  setProp({ deviceId, propKey, propValue }, context) {
    const properties = propertiesOf(robotOf(context, deviceId));
    if (!Object.hasOwn(properties, text(propKey))) refuse('The robot has no such setting.', '机器人没有该设置');
    mayBeLate(context, 'lateCloud', () => (properties[text(propKey)] = text(propValue)));
  },

  selectCleaning({ deviceId, funVal }, context) {
    control(context, context.home, robotOf(context, deviceId).deviceId, 'clean_room', text(funVal));
  },

  syncRegionInfo: () => ({ regions }),
  getDeviceImg: () => '',
};
