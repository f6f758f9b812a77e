import { expect, test } from 'vitest';
import type { ShareInfo } from '#/service/auth';
import { demoAccounts } from '../accounts';
import { homesSeenBy } from '../cloud/guests';
import { testHome } from '../testing';
import { now, roomsOf } from '../world';

const [first, second] = demoAccounts;
const DAY = 24 * 3600_000;
const LIGHTS = '10';

/** Mara shares the lights of the villa's first room with Jonas for a day. */
async function share(more: ShareInfo = {}) {
  const home = await testHome();
  const villa = home.world.homes.find(({ homeId }) => homeId === '2002')!;
  const room = roomsOf(villa)[0]!;
  const mara = await home.signIn(first);
  const jonas = home.caller({ token: await home.tokenOf(second), homeId: villa.homeId });
  const form: ShareInfo = {
    ...(await mara('getShareInfoForm', { id: '', homeId: villa.homeId })).obj,
    tel: second.phone,
    startTime: now(home.world),
    endTime: now(home.world) + DAY,
    lstLayer: [{ layerId: villa.floors[0]!.structId, lstRoom: [{ roomId: room.structId, selected: true }] }],
    lstCategory: [{ uuid: LIGHTS, selected: true }],
    ...more,
  };
  await home.post('/app/auth/addOrUpdateShareInfo', form, { token: await home.tokenOf(first) });
  const shareId = (await jonas('getReceiptManageList')).obj?.lst?.[0]?.uuid ?? '';
  return { ...home, villa, room, mara, jonas, shareId };
}

test('a guest sees only what was shared, from accepting until the period ends', async () => {
  const { jonas, villa, room, shareId, simulation } = await share();
  expect((await jonas('getRoomList')).code).toBe('400');
  await jonas('receiptShare', { shareId });
  expect((await jonas('getRoomList')).obj?.rooms.map(({ uuid }) => uuid)).toEqual([room.structId]);
  const lights = villa.devices.filter(({ roomId, categoryId }) => roomId === room.structId && categoryId === LIGHTS);
  expect(lights).not.toEqual([]);
  const seen = (await jonas('getRoomDetail', { roomId: room.structId })).obj?.deviceList;
  expect(seen?.map(({ uuid }) => uuid)).toEqual(lights.map(({ deviceId }) => deviceId));
  expect((await jonas('getRoomDetail', { roomId: roomsOf(villa)[1]!.structId })).code).toBe('400');
  expect((await jonas('modifyStructName', { structId: room.structId, name: 'Mine' })).code).toBe('400');

  const told: unknown[] = [];
  simulation.onAnnounce((_homeId, event, payload) => event === 'home_auth_modify' && told.push(payload));
  simulation.advanceClock(DAY + 1000);
  expect((await jonas('getRoomList')).code).toBe('400');
  expect(told).toEqual([{ homeId: villa.homeId, memberId: second.memberId, authModifyType: 2 }]);
});

test('a guest with administrator rights changes what was shared, and nothing else', async () => {
  const { jonas, villa, room, shareId, world } = await share({ authLevel: true });
  await jonas('receiptShare', { shareId });
  await jonas('modifyStructName', { structId: room.structId, name: 'Mine' });
  expect(room.structName).toBe('Mine');
  const fields = { homeId: villa.homeId, structIds: room.structId, homeName: 'Mine', id: '' };
  for (const name of ['delStructs', 'modifyHomeName', 'getFamilyMemberInviteQRCode', 'getShareInfoForm'] as const)
    expect([name, (await jonas(name, fields)).code]).toEqual([name, '400']);

  const view = homesSeenBy(world, second).at(-1)!;
  const others = villa.devices.length - view.devices.length;
  view.devices = [];
  expect(villa.devices).toHaveLength(others);
});

test('a list that a guest with administrator rights saves whole keeps what they cannot see', async () => {
  const { caller, tokenOf, jonas, villa, room, shareId } = await share({ authLevel: true });
  await jonas('receiptShare', { shareId });
  const mara = caller({ token: await tokenOf(first), homeId: villa.homeId });
  const lights = villa.devices.filter(({ categoryId }) => categoryId === LIGHTS);
  const [deviceId, near] = lights.flatMap((light) => (light.roomId === room.structId ? light.deviceId : []));
  const far = lights.find(({ roomId }) => roomId !== room.structId)!.deviceId;

  const appleHome = { appId: 'homekit', type: 1, uid: '', netDeviceId: '' };
  const lists = {
    'Apple Home': async (save: typeof mara, ids: string[]) => {
      await save('voiceUpdateDeviceVoiceMaps', { ...appleHome, body: ids });
      return (await mara('voiceGetVoiceMapSelectList', appleHome)).obj?.lst?.flatMap(({ uuid, selected }) => (selected ? uuid : []));
    },
    'a switch': async (save: typeof mara, ids: string[]) => {
      await save('saveBindDevices', { deviceId, ids });
      return (await mara('getBindedDeviceList', { deviceId })).obj?.list.map(({ uuid }) => uuid);
    },
    'the default favourites': async (save: typeof mara, ids: string[]) => {
      await save('addHomeFavConfig', { body: ids.map((uuid) => ({ type: 1, uuid })) });
      return (await mara('getHomeFavConfigList')).obj?.map(({ uuid }) => uuid);
    },
  };
  for (const [name, saved] of Object.entries(lists)) {
    expect([name, await saved(mara, [far])]).toEqual([name, [far]]);
    expect([name, new Set(await saved(jonas, [near!]))]).toEqual([name, new Set([near, far])]);
  }
});

test('a refused share is gone for both', async () => {
  const { jonas, mara, shareId } = await share();
  expect((await mara('receiptShare', { shareId })).code).toBe('400');
  await jonas('refuseShare', { shareId });
  expect((await mara('getShareManageList')).obj?.lst).toEqual([]);
  expect((await jonas('receiptShare', { shareId })).code).toBe('400');
});
