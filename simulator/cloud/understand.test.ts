import { expect, test } from 'vitest';
import { testHome } from '../testing';
import { understand } from './understand';

test('the voice service finds what a sentence means, but nothing that is kept from voice control', async () => {
  const home = (await testHome()).world.homes[0]!;
  function meant(sentence: string) {
    const wish = understand(sentence, home);
    return wish && ('scene' in wish ? wish.scene.sceneName : [wish.on, ...wish.devices.map(({ name }) => name)]);
  }
  expect(meant('Turn on the floor lamp')).toEqual([true, 'Floor lamp']);
  expect(meant('Close the bedroom curtains')).toEqual([false, expect.any(String)]);
  expect(meant('Turn on all the lights')).toEqual(expect.arrayContaining(['Floor lamp', 'Bedside lamp']));
  expect(meant('Good night')).toBe('Good night');
  expect(meant('Turn on the spaceship')).toBeUndefined();
  expect(meant("Don't turn off the floor lamp")).toBeUndefined();
  expect(meant('Close the curtains and turn off the fireplace')).toBeUndefined();
  expect(meant("Don't run Good night")).toBeUndefined();
  home.devices.find(({ name }) => name === 'Bedside lamp')!.name = 'Salt and pepper';
  expect(meant('Turn on Salt and pepper')).toEqual([true, 'Salt and pepper']);
  home.scenes.find(({ sceneName }) => sceneName === 'Read')!.aliases = ['Quiet hour'];
  expect(meant('quiet hour')).toBe('Read');
  home.devices.find(({ name }) => name === 'Floor lamp')!.aliases = ['Moon'];
  expect(meant('Turn off Moon')).toEqual([false, 'Floor lamp']);
  home.devices.find(({ name }) => name === 'Floor lamp')!.forbidVoice = true;
  expect(meant('Turn on the floor lamp')).toBeUndefined();
});
