import type { PageType } from '#/device/kinds';
import { UnitType } from '#/service/main';
import { makeDevices, type Variant } from '../../simulator/device/make';
import { roomsOf, type Device, type World } from '../../simulator/world';

/** A new device, or the name of one that the home has. */
export type WantedDevice = [name: string, kind: PageType, variant?: Variant] | string;

/**
 * Gives a test the devices that it needs; call it before `signIn`. They become the first home's only favourites and the first in its
 * device list, so they are on screen at phone size. New ones stand in the first room unless their variant has a `roomId`.
 *
 *     const [lamp] = placeDevices(home, ['Lamp', 'templight', { values: { bright: '40' } }], 'Curtains');
 */
export function placeDevices<const Wanted extends WantedDevice[]>({ world }: { world: World }, ...wanted: Wanted) {
  const home = world.homes[0]!;
  const named = (name: string) => home.devices.find((device) => device.name === name);

  const placed = wanted.map((each) => {
    if (typeof each === 'string') return named(each) ?? fail(`${home.homeName} has no device "${each}".`);
    const [name, kind, variant] = each;
    if (named(name)) fail(`${home.homeName} already has a device "${name}".`);
    const made = makeDevices(world, kind, name, { roomId: roomsOf(home)[0]?.structId, ...variant });
    home.devices.push(...made);
    return made[0];
  });

  home.devices = [...new Set([...placed, ...home.devices])];
  home.favourites = placed.map(({ deviceId }) => ({ type: UnitType.device, uuid: deviceId }));
  return placed as { [Index in keyof Wanted]: Device };
}

function fail(message: string): never {
  throw new Error(message);
}
