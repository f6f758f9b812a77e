import { UnitType } from '#/service/main';
import type { World } from '../simulator/world';
import { addressOf, storeLogin } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { measurePage } from './support/measurePage.mjs';

const onTop = ':not([inert] *)';
const tile = (name: string) => `[role=group][aria-label="${name}"] [role=button]`;
const deviceId = (name: string, { homes }: World) => homes[0]!.devices.find((device) => device.name === name)!.deviceId;

type Page = { from: (world: World) => string; tap: string; shows: string };

/** Where the user comes from, what they tap, and what the page has that the one below it lacks. */
const pages: Record<string, Page> = {
  'a room page': { from: () => 'Room', tap: tile('Lounge'), shows: `[role=group][aria-label="Floor lamp"]${onTop}` },
  'an air conditioner': { from: () => 'Home', tap: tile('Air conditioner'), shows: '[role=slider][aria-label="Set temperature"]' },
  'the scene editor': {
    from: () => 'AddTempleteScreen',
    tap: 'text=Several actions',
    shows: '[role=region][aria-label="Trigger conditions"]',
  },
  'a music page': { from: () => 'Home', tap: 'text=Speaker', shows: '[aria-label="Loop Play"]' },
  'a settings page': {
    from: (world) => `DeviceDetail?deviceId=${deviceId('Floor lamp', world)}`,
    tap: '[role=button][aria-label="Settings"]',
    shows: '[aria-label="Favorite device"]',
  },
};

/** From a tap until the page shows what it is for, with its code still to be fetched. */
export default async function opening(origin: string, world: World): Promise<Figures> {
  world.homes[0]!.favourites = ['Air conditioner', 'Speaker'].map((name) => ({ type: UnitType.device, uuid: deviceId(name, world) }));
  const figures: Figures = {};
  for (const [name, { from, tap, shows }] of Object.entries(pages)) {
    const { phone } = await measurePage({
      url: addressOf(origin, from(world)),
      home: tap,
      tap,
      effect: shows,
      first: (page) => storeLogin(page, origin),
      chromium: chromiumPath(),
      runs: 3,
      profiles: ['phone'],
      shots: process.env.BENCH_SHOTS && `${process.env.BENCH_SHOTS}/${name}`,
    });
    figures[`the first opening of ${name}; phone`] = { measured: phone.median.tapMs!, unit: 'ms', most: 800 };
  }
  return figures;
}
