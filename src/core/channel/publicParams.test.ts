import { expect, test } from 'vitest';
import { publicParams } from './publicParams';

test('only ids and types are public, and only as strings or numbers', () => {
  const secrets = { phone: '13800000001', code: '123456', networkKey: 'ab12', value: 'demo1234' };
  const params = { ...secrets, deviceId: '7', type: 2, id: { password: 'x' }, roomId: () => {}, sceneId: NaN };
  expect(publicParams('DeviceSetting', params)).toEqual({ deviceId: '7', type: 2 });
  expect(publicParams('Home')).toEqual({});
});
