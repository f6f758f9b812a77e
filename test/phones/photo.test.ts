import { expect, test } from 'vitest';
import { roomsOf } from '../../simulator/world';
import { onBothPhones } from './app';

onBothPhones((app) => {
  test('a photo from the album is uploaded as a JPEG, whatever the album holds', async () => {
    const { files } = app.home.world;
    const before = files.length;
    await app.open('RoomBackground', { roomId: roomsOf(app.home.world.homes[0]!)[0]!.structId });
    await app.press('tab', 'Custom pictures');
    await app.press('button', 'Add custom background');
    await app.press('button', 'Choose from album');
    await expect.poll(() => files.slice(before).map(({ type }) => type)).toEqual(['image/jpeg']);
  });
});
