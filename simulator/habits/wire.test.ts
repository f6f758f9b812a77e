import { expect, test } from 'vitest';
import { testHome } from '../testing';

test('habits change the form of answers while the home runs', async () => {
  const { post, signIn, world } = await testHome();
  const mara = await signIn();
  const lamp = world.homes[0]!.devices[0]!;
  lamp.roomId = '';
  const first = async () => (await mara('getAllDeviceList')).obj?.[0];
  const takeOn = (habits: string) => post('/operator/habits', { habits });

  expect(await first()).toMatchObject({ uuid: lamp.deviceId, online: true, roomId: '' });
  await takeOn('numbersAsText');
  expect(await first()).toMatchObject({ uuid: Number(lamp.deviceId), online: 'true', roomId: '' });
  await takeOn('clearedIsNull');
  expect(await first()).toMatchObject({ uuid: lamp.deviceId, online: true, roomId: null });
  lamp.parentId = world.homes[0]!.devices[1]!.deviceId;
  await takeOn('ownDevices,noDefaults');
  expect((await first())?.uuid).toBe(lamp.parentId);
  expect((await mara('getNotifyMsgConfig')).obj).not.toHaveProperty('noDisturbStartSec');
  await takeOn('noObj');
  expect(await mara('getNeedReceiveFamily')).toEqual({ code: '200', msg: '' });
  expect((await takeOn('kindness')).status).toBe(400);
});
