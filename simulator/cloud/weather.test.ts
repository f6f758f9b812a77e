import { expect, test } from 'vitest';
import { testHome } from '../testing';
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
