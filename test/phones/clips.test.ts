import { expect, test } from 'vitest';
import { clipsOf } from '../../simulator/service/clips';
import { onBothPhones } from './app';

onBothPhones((app) => {
  test('an audio clip tells its length, plays, and falls silent when its page is left', async () => {
    clipsOf(app.home.world.homes[0]!).push({ id: '7', musicName: 'Bell', musicUrl: 'https://example.com/bell.aac', sourceUploadMethod: 1 });
    await app.open('MusicFragmentEdit', { id: '7' });
    await app.see('00:01:15');
    await app.press('button', 'Play');
    expect(app.all('button', 'Pause')).toHaveLength(1);
    expect(app.hardware.sounding.size).toBe(1);
    await app.press('button', 'Back');
    await expect.poll(() => app.hardware.sounding.size).toBe(0);
  });
});
