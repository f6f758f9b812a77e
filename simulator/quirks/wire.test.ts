import { expect, test } from 'vitest';
import { testHome } from '../testing';

test('quirks change the form of answers while the home runs', async () => {
  const { post, signIn, world } = await testHome();
  const mara = await signIn();
  const lamp = world.homes[0]!.devices[0]!;
  lamp.roomId = '';
  const first = async () => (await mara('getAllDeviceList')).obj?.[0];
  const setQuirks = (quirks: string) => post('/operator/quirks', { quirks });

  expect(await first()).toMatchObject({ uuid: lamp.deviceId, online: true, roomId: '' });
  await setQuirks('numbersAsText');
  expect(await first()).toMatchObject({ uuid: Number(lamp.deviceId), online: 'true', roomId: '' });
  await setQuirks('clearedIsNull');
  expect(await first()).toMatchObject({ uuid: lamp.deviceId, online: true, roomId: null });
  lamp.parentId = world.homes[0]!.devices[1]!.deviceId;
  await setQuirks('ownDevices,noDefaults');
  expect((await first())?.uuid).toBe(lamp.parentId);
  expect((await mara('getNotifyMsgConfig')).obj).not.toHaveProperty('noDisturbStartSec');
  await setQuirks('noObj');
  expect(await mara('getNeedReceiveFamily')).toEqual({ code: '200', msg: '' });
  expect((await setQuirks('kindness')).status).toBe(400);
});
