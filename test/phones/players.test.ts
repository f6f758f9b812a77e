import { expect, test } from 'vitest';
import { onBothPhones } from './app';

/** The last page of each kind of player, beside its remote and its films. */
const players = [
  ['aimei_player', 'Nature', 'VideoDetail', 'Night Train to Averley'],
  ['defaultplayer', 'The Long Coast', 'DefaultFilmDetail', 'Night Train to Averley'],
  ['wdplayer', 'The Long Coast', 'MgTvDetail', 'Episodes'],
  ['common_player', 'Menu', undefined, ''],
  ['teli_player', 'Play from the start', undefined, ''],
] as const;

onBothPhones((app) => {
  test.each(players)('a player of the kind %s', async (kind, content, film, words) => {
    const body = JSON.stringify({ kind, name: `Player ${kind}` });
    await fetch(`${app.home.url}/operator/device`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    await app.openDevice(`Player ${kind}`);
    await app.see(content);
    for (const name of ['Remote control', 'Numbers', 'Playing']) if (app.all('tab', name).length > 0) await app.press('tab', name);
    if (film) {
      await app.open(film, { deviceId: app.idOf(`Player ${kind}`), movieId: '2', clipId: '2' });
      await app.see(words);
    }
    expect(app.throwFaults).not.toThrow();
  });
});
