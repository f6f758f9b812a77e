import { expect, test } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';
import { isLightOn } from '../device/light';
import { testHome } from '../testing';

async function setUp() {
  const { url, world } = await testHome();
  const phone = await startPhone({ url });
  await phone.signIn();
  phone.setHomeId('2001');
  return { api: phone.ServiceApi, home: world.homes[0]! };
}

test('a category remembers its place, its order and its picture, and its buttons switch its devices', async () => {
  const { api, home } = await setUp();
  const categoryId = '10';
  const before = await api.getCategoryDetail({ categoryId });
  const rooms = before.sortStructIds!.reverse();
  const devices = before.deviceList!.map(({ uuid }) => uuid).reverse();
  await api.sortCategoryRooms({ categoryId, body: rooms });
  await api.sortCategoryDevices({ categoryId, body: devices });
  expect(await api.getCategoryDetail({ categoryId })).toMatchObject({
    sortStructIds: rooms,
    deviceList: devices.map((uuid) => ({ uuid })),
  });

  await api.topCategory({ categoryId });
  await api.favCategory({ ids: [categoryId] });
  await api.uploadCategoryImgBig({ categoryId, imgData: '/9j/4AAQ', fileName: 'a.jpg' });
  const { id, imgUrl, imgPath } = (await api.getCategorySelfImgListDTO({ categoryId })).imgs[0]!;
  await api.modifyCategoryBgImg({ categoryId, imgPath });
  expect((await api.getCategoryList()).list[0]).toMatchObject({ uuid: categoryId, fav: true, bgUrl: imgUrl });
  await api.delCategorySelfImg({ id });
  await api.unFavCategory({ ids: [categoryId] });
  expect((await api.getCategoryList()).list[0]).toMatchObject({ fav: false, bgUrl: '' });

  const { btnId, btnParams } = before.lstBtn![0]!;
  const dark = () => home.devices.filter((each) => each.categoryId === categoryId && each.online && !isLightOn(each));
  expect(dark()).toContainEqual(expect.objectContaining({ name: 'Worktop light' }));
  await api.triggerCategoryBtn({ btnId, body: btnParams });
  await expect.poll(dark).toEqual([]);
});

test("the home's suggested favourites hold each once, in order, and replace the main page when applied", async () => {
  const { api, home } = await setUp();
  const device = { type: 1, uuid: home.devices[0]!.deviceId } as const;
  const scene = { type: 2, uuid: home.scenes[0]!.sceneId } as const;
  const category = { type: 4, uuid: '12' } as const;
  await api.addHomeFavConfig({ body: [device, scene] });
  await api.addHomeFavConfig({ body: [scene, category] });
  await api.sortHomeFavConfig({ body: [category, scene, device] });
  await api.unHomeFavConfig({ body: [scene] });
  expect(await api.getHomeFavConfigList()).toMatchObject([{ ...category, unit: { name: 'Shading' } }, device]);
  await api.applyHomeFavConfig();
  expect((await api.getMainPage()).list).toMatchObject([category, device]);
});

test("sorting one section of a room's or a category's page keeps the order of the others", async () => {
  const { api, home } = await setUp();
  const room = home.floors[0]!.rooms[0]!;
  for (const body of [
    ['b', 'a'],
    ['d', 'c'],
  ]) {
    await api.sortRoomDevices({ structId: room.structId, body });
    await api.sortCategoryRooms({ categoryId: '10', body });
  }
  for (const order of [room.deviceOrder, home.categories?.['10']?.roomOrder]) expect(order).toEqual(['d', 'c', 'b', 'a']);
});

test('each voice platform has its own choice of devices', async () => {
  const { api, home } = await setUp();
  const { deviceId } = home.devices[0]!;
  const chosen = async (appId: string) =>
    (await api.voiceGetVoiceMapSelectList({ appId, type: 1 })).obj?.lst?.filter(({ selected }) => selected);
  await api.voiceUpdateDeviceVoiceMaps({ appId: 'homekit', type: 1, body: [deviceId] });
  expect([await chosen('homekit'), await chosen('xiaodu')]).toMatchObject([[{ uuid: deviceId }], []]);
});
