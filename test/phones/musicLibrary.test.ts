import { expect, test } from 'vitest';
import type { PageType } from '#/device/kinds';
import type { RouteName } from '#/navigation/goTo';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';

const hosts: [kind: PageType, songs: RouteName, sheet: string, others: RouteName[]][] = [
  ['backaudio_new', 'BackSongPage', '2', ['BackMineMusic', 'BackCategorySheet', 'BackSearch', 'BackLocalPage', 'BackRadioPage']],
  ['pad_86', 'SmatekSongPage', '2', ['SmatekMineMusic', 'SmatekCategorySheet', 'SmatekSearch', 'SmatekRadioPage']],
  ['defaultmusic2', 'SongPage', 'sheet-2', ['MineMusic', 'Search', 'LocalSong', 'NetworkFm']],
];

onBothPhones((app) => {
  test.each(hosts)('the library of %s renders, and a song plays', { timeout: 120_000 }, async (kind, songs, sheet, others) => {
    const [host] = makeDevices(app.home.world, kind, kind, {});
    app.home.world.homes[0]!.devices.push(host);
    const { deviceId } = host;
    await app.open(songs, { deviceId, id: sheet, type: '1', title: 'Evening' });
    await app.press('button', 'Paper BoatsInes Marlow · Low Tide');
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ deviceId, funNo: 'musicselect' });
    for (const route of others) await app.open(route, { deviceId });
    expect(app.throwFaults).not.toThrow();
  });
});
