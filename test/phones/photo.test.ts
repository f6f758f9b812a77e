import { expect, test } from 'vitest';
import { roomsOf } from '../../simulator/world';
import { onBothPhones } from './app';

onBothPhones((app) => {
  /** Returns what reads the types of the files that this has uploaded. */
  async function addBackground(source: string) {
    const { files } = app.home.world;
    const before = files.length;
    await app.open('RoomBackground', { roomId: roomsOf(app.home.world.homes[0]!)[0]!.structId });
    await app.press('tab', 'Custom pictures');
    await app.press('button', 'Add custom background');
    await app.press('button', source);
    return () => files.slice(before).map(({ type }) => type);
  }

  test('a photo from the album is uploaded as a JPEG, whatever the album holds', async () => {
    await expect.poll(await addBackground('Choose from album')).toEqual(['image/jpeg']);
  });

  test('a photo is not lost when the system ended the app behind the camera', async () => {
    app.hardware.keepsPhoto = true;
    await expect.poll(await addBackground('Take photo')).toEqual(['image/jpeg']);
  });
});
