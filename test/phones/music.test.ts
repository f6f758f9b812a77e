import { expect, test } from 'vitest';
import { onBothPhones } from './app';

/** What the page and the player of each kind of host show on a phone. */
const hosts = [
  ['hope', 'Amber Garden', 'MusicDetailNew'],
  ['miyue', 'Kitchen Waltz', 'MusicDetailNew'],
  ['wise', 'Kitchen Waltz', 'WisePlayer'],
  ['backaudio', 'Cloud music', 'BackAudioPlayer'],
  ['defaultmusic', 'Morning Light', 'BackAudioBrowser'],
] as const;

onBothPhones((app) => {
  test.each(hosts)('a music host of the kind %s', async (kind, content, player) => {
    const body = JSON.stringify({ kind, name: `Host ${kind}` });
    await fetch(`${app.home.url}/operator/device`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    await app.openDevice(`Host ${kind}`);
    await app.see(content);
    await app.open(player, { deviceId: app.idOf(`Host ${kind}`), type: 'cloudMusic' });
    await app.find('button', 'Back');
    expect(app.throwFaults).not.toThrow();
  });

  test('the playlists of an older host can be pulled down', async () => {
    await app.open('BackAudioBrowser', { deviceId: app.idOf('Host backaudio'), type: 'favorites' });
    await app.see('Long drives');
    expect(app.nativeView(/RefreshControl|RefreshLayout/)).toBeDefined();
  });
});
