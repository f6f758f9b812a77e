import { expect, test } from 'vitest';
import { allPageTypes } from '#/device/kinds';
import { deviceFamilies, kindsOf } from '../device/family';
import { testHome } from '../testing';
import { addShowroom } from './showroom';

test('every page type belongs to exactly one family', () => {
  expect(deviceFamilies.flatMap(kindsOf).sort()).toEqual([...allPageTypes].sort());
});

test('no two devices of a home have one network address', async () => {
  const { simulation, world } = await testHome();
  addShowroom(simulation);
  for (const { devices } of world.homes) {
    const addresses = devices.flatMap(({ properties: { ip, ftp_ip: ftp } }) => [ip, ftp]).filter(Boolean);
    expect(addresses.filter((address, index) => addresses.indexOf(address) !== index)).toEqual([]);
  }
});

test('the Showroom has every page type, and no name twice', async () => {
  const { devices, floors } = addShowroom((await testHome()).simulation);
  expect(devices.map(({ pageType }) => pageType)).toEqual(expect.arrayContaining([...allPageTypes]));
  const names = [...devices.map(({ name }) => name), ...floors.flatMap(({ rooms }) => rooms.map(({ structName }) => structName))];
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});
