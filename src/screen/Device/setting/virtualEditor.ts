import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

const groups = {
  security: 'edit_security_device',
  virtualSensor: 'combined_edit_virtual_presence_sensor',
  dooraccessg: 'combined_edit_combination_visual_intercom',
} as const;

type Open = (deviceId: string) => void;

export const groupEditor =
  (type: keyof typeof groups): Open =>
  (deviceId) =>
    goTo('GroupDeviceAddScreen', { deviceId, type, title: textNow(groups[type]) });

const formEditor = (typeId: string, route: 'AddDeviceScreen' | 'AddGroupDeviceScreen' = 'AddDeviceScreen'): [string, Open] => [
  typeId,
  (deviceId) => goTo(route, { deviceId, typeId, title: textNow('edit') }),
];

/** What opens the form of a virtual device, by its `appDeviceTypeId`. */
export const virtualEditors = new Map<string | undefined, Open>([
  ['security_system', groupEditor('security')],
  ['virtual_sensor', groupEditor('virtualSensor')],
  ['intercom_group', groupEditor('dooraccessg')],
  formEditor('virtual_occupancy', 'AddGroupDeviceScreen'),
  formEditor('virtual_floor_heat'),
  formEditor('virtual_air_con'),
  formEditor('virtual_fresh_air'),
]);
