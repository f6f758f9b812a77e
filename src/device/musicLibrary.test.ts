import { expect, test } from 'vitest';
import { backSong, holdsSheets, ownPicture, smatekSong, withOwnPictures } from './musicLibrary';

test('a row tells singers and album, or whichever of them is there', () => {
  const singer = [{ name: 'Ines Marlow' }, { name: 'Otto Lind' }];
  expect(backSong({ songName: 'Paper Boats', singer, albumName: 'Low Tide' }).subtitle).toBe('Ines Marlow,Otto Lind · Low Tide');
  expect(backSong({ singer }).subtitle).toBe('Ines Marlow,Otto Lind');
  expect(smatekSong({ albumName: 'Low Tide', playable: '0' })).toMatchObject({ subtitle: 'Low Tide', dimmed: true });
});

test.each([
  ['/.cloud/songListSelf/', true],
  ['/cloud/songListFav/', true],
  ['/cloud/songList/', false],
  ['/cloud/songListSelf/7/', false],
  [undefined, false],
])('a folder at %s holds sheets: %s', (url, expected) => expect(holdsSheets({ url })).toBe(expected));

test('the first five recommendations get pictures of the app, which survive a link', () => {
  const folders = withOwnPictures(Array.from({ length: 6 }, () => ({ picUrl: 'http://a/b.png' })));
  expect(folders.map(({ picUrl, picFlag }) => ownPicture(picUrl, picFlag))).toEqual([
    ...[1, 2, 3, 4, 5].map((number) => `music/recommmand${number}`),
    undefined,
  ]);
  expect([ownPicture('3', 'true'), ownPicture('9', true), ownPicture('3', false)]).toEqual(['music/recommmand3', undefined, undefined]);
});
