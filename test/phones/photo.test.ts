import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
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

  test('a photo is not lost when the system ended the app behind the camera, and never taken for one from the album', async () => {
    app.hardware.keepsPhoto = true;
    await addBackground('Choose from album');
    expect(app.hardware.keepsPhoto).toBe(true);
    await expect.poll(await addBackground('Take photo')).toEqual(['image/jpeg']);
  });

  test('a picture that broke off on its way does not count as saved', async () => {
    const site = createServer((_, response) => {
      response.writeHead(200, { 'content-type': 'image/png', 'content-length': 1000 });
      response.write('half', () => setTimeout(() => response.destroy(), 50));
    }).listen(0);
    onTestFinished(() => void site.close());
    const url = `http://127.0.0.1:${(site.address() as AddressInfo).port}/picture.png`;
    await app.open('WebViewScreen', { url });
    const page = await app.until('the page', () => app.nativeView(/WebView/));
    await app.send(page, 'topMessage', { data: url });
    await app.press('button', 'Save');
    await expect.poll(app.texts).toContain('Download failed');
    expect(app.throwFaults).toThrow('A picture could not be saved');
  });
});
