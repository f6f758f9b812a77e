import { expect, test } from 'vitest';
import { testHome } from '../testing';
import { now } from '../world';
import { DAY } from './calendar';
import { keepGreetingsTrue } from './weather';

test('in the evening phones load a greeting that counts the lights which are known to be on', async () => {
  const { world, simulation, post, signIn } = await testHome();
  const ask = await signIn();
  await post('/operator/weather', { daylight: 'night' });
  let told = 0;
  simulation.onAnnounce((_, event) => void (told += Number(event === 'refresh_banners')));
  keepGreetingsTrue(simulation);

  async function after(path: string, change: object) {
    const { deviceId } = world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
    await post(path, { deviceId, ...change });
    await post('/operator/clock', { advanceMs: 1000 });
    const [banner] = (await ask('getRecomBanners')).obj!;
    return [told, banner?.desc];
  }
  expect(await after('/operator/value', { funNo: 'switch', funVal: 'true' })).toEqual([1, expect.stringContaining('4 lights are')]);
  expect(await after('/operator/online', { online: false })).toEqual([2, expect.stringContaining('3 lights are')]);
});

test('phones load the greeting again when it has become morning, afternoon or evening', async () => {
  const { world, simulation } = await testHome();
  keepGreetingsTrue(simulation);
  // No scene switches a light there.
  const { homeId } = world.homes.find(({ devices }) => devices.length === 0)!;
  const hours = new Set<number>();
  simulation.onAnnounce((to, event) => to === homeId && event === 'refresh_banners' && hours.add(new Date(now(world)).getHours()));
  simulation.advanceClock(DAY);
  expect(hours).toEqual(new Set([0, 12, 18]));
});
