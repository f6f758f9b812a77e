import { afterEach, expect, test } from 'vitest';
import { setIsNewPatch } from '#/core/lan/intercom/firmware';
import { getDeviceIcon, getSubType, setTypeExtra } from './intercomEntry';

const useOldFirmware = () => setIsNewPatch({ Product: { FirmwareVersion: '61.105.20.43' } });
afterEach(() => setIsNewPatch({}));

const having = (funNos: string) => ({ funList: funNos.split(' ').map((funNo) => ({ funNo, validVals: ['0', '2'] })) });

test.each([
  ['10', 'colorlight', having('bright'), 'light_brightness_color_only', 'light_brightness_color'],
  ['10', 'multi_light', {}, 'light_only', 'light_only'],
  ['12', 'anglehorcurtain', {}, 'curtail_dream_travel_angle', 'curtail_open_normal_travel'],
  ['12', 'defaultvercurtain', { openId: 'ver1' }, 'curtail_shutter_travel', 'curtail_shutter_travel'],
  ['12', 'anglevercurtain', { openId: 'ver2' }, '', ''],
  ['8', 'tmsfreshair', having('mode'), 'fan_controller_speed_mode', 'fan_controller_speed_mode'],
  ['5', 'sonos', {}, '', ''],
])('the sub-type of category %s, %s', (categoryId, pageType, device, withNewFirmware, withOld) => {
  expect(getSubType({ ...device, pageType }, categoryId)).toBe(withNewFirmware);
  useOldFirmware();
  expect(getSubType({ ...device, pageType }, categoryId)).toBe(withOld);
});

const levels = [
  { mode_name: 'close', id: '1' },
  { mode_name: 'level_2', id: '3' },
];

test.each([
  ['light', having('bright'), {}],
  ['light', { funList: [{ funNo: 'temp', minVal: 3000 }] }, { min_color_temp: '3000', max_color_temp: '6500', color_temp_unit: 'K' }],
  ['curtain', having('angle rotate_status'), { min_angle: '0', max_angle: '3' }],
  ['curtain', having('angle angle_percent rotate_status'), { min_angle: '0', max_angle: '100' }],
  [
    'fan_controller',
    { ...having('windspeed in_wind_speed'), pageType: 'tmsfreshair' },
    { fan_speed_mode: '0', mode: '0', fan_speed_modes: levels },
  ],
])('the limits of a %s (%#), which old firmware does not get', (type, device, expected) => {
  const entry = { type };
  const old = { type };
  setTypeExtra(entry, device, String);
  useOldFirmware();
  setTypeExtra(old, device, String);
  expect([entry, old]).toEqual([{ type, ...expected }, { type }]);
});

test('an unknown type has the icon of a light', () => {
  expect([getDeviceIcon('curtain'), getDeviceIcon('toaster')]).toEqual(['list_block_horcurtain', 'list_block_light']);
});
