import { expect, test } from 'vitest';
import type { SelfButton } from '#/service/panel.types';
import { playingOnBar } from './player';
import { filmOf, filmTimeText } from './playerFilm';
import { playbackKeys } from './playerKeys';
import { holdWrites, playerNumberKeys, playerTabs } from './playerPanel';
import { volumeKeyWrites } from './playerVolume';
import { directionKeys, type RemoteKey } from './remoteKey';
import { shortcutChanges } from './shortcutChoice';
import type { Write } from '#/core/home/control';

const said = (writes: readonly Write[] = []) => writes.map(({ funNo, value }) => `${funNo}=${value}`).join(', ');
const has = (funs: string) => funs.split(' ').map((funNo) => ({ funNo }));
const atHome = { properties: { ip: '192.168.1.46' } };
const longPress = (key: string, state: string) => `longpress=${JSON.stringify({ key, state })}`;

test.each([
  ['aimei_player', {}, 'movies control numbers film'],
  ['zdplayer', {}, 'posters control film'],
  ['teli_player', {}, 'functions loops files'],
  ['common_player', { funList: has('ok up') }, 'control'],
  ['common_player', { funList: has('no0 playstatus') }, 'control numbers playback'],
  ['some_player', {}, 'control numbers playback'],
])('the pages of %s with %j', (pageType, device, tabs) => {
  expect(playerTabs({ pageType, ...device }).join(' ')).toBe(tabs);
});

test.each([
  ['aimei_player', {}, longPress('22', 'true'), longPress('22', 'false')],
  ['defaultplayer', {}, longPress('15', 'true'), longPress('15', 'false')],
  ['wdplayer', {}, longPress('13', 'true'), longPress('13', 'false')],
  ['common_player', {}, 'long_right=true', 'long_right=false'],
  ['ygplayer', atHome, 'keyclick=33', 'keyclick=34'],
  ['ygplayer', {}, '', ''],
  ['oppoplayer', {}, '', ''],
])('the right key of %s with %j is held and let go', (pageType, device, ...expected) => {
  const { right, up } = directionKeys(pageType);
  expect([true, false].map((held) => said(holdWrites({ pageType, ...device }, right, held)))).toEqual(expected);
  expect(holdWrites({ pageType, ...device }, up, true)).toEqual([]);
});

const sentBy = (key: RemoteKey | null | undefined) => said(key?.writes);

test.each([
  ['defaultplayer', {}, 'keyclick=1', 'keyclick=20', 'keyclick=0', 'keyclick=16'],
  ['aimei_player', {}, 'keyclick=8', 'keyclick=67', 'keyclick=7', 'keyclick=23'],
  ['wdplayer', {}, 'keyclick=1', 'keyclick=15', 'keyclick=0', 'keyclick=14'],
  ['common_player', {}, 'no1=true', 'delete=true', 'no0=true', 'ok=true'],
  ['ygplayer', {}, 'keyclick=1', 'keyclick=16', 'keyclick=0', ''],
  ['ygplayer', atHome, 'keyclick=1', 'keyclick=16', 'keyclick=0', 'keyclick=30'],
])('the number pad of %s with %j', (pageType, device, ...expected) => {
  const keys = playerNumberKeys({ pageType, ...device });
  expect([0, 9, 10, 11].map((place) => sentBy(keys[place]))).toEqual(expected);
});

test('a common player shows only the playback keys that it has', () => {
  const device = { pageType: 'common_player', funList: has('playstatus quickback next') };
  expect(playbackKeys(device).map((row) => row.map((key) => key?.does ?? sentBy(key)))).toEqual([
    ['quickback=true', 'toggle'],
    ['next=true'],
  ]);
});

test.each([
  ['wdplayer', { fileName: 'a.mkv', mgid: '11', movieType: 'mgtv' }, 'clip 11'],
  ['wdplayer', { fileName: 'a.mkv', mgid: '11', movieType: 'local' }, 'name a.mkv'],
  ['wdplayer', { movieType: 'mgtv' }, undefined],
  ['aimei_player', { id: 7, playStatus: '0' }, 'movie 7'],
  ['aimei_player', { id: 7, playStatus: 0 }, undefined],
  ['oppoplayer', { playStatus: 1 }, 'name '],
  ['oppoplayer', {}, undefined],
  ['teli_player', { playStatus: 1 }, undefined],
])('the now-playing bar of %s at %j', (pageType, playinfo, expected) => {
  const shown = playingOnBar({ pageType }, { playinfo: JSON.stringify(playinfo) });
  expect(shown && `${shown.by} ${shown.text}`).toBe(expected);
});

const vol = { funNo: 'vol', minVal: 0, maxVal: 50, step: '0.5' };

test.each([
  ['a player steps from its stored level', { funList: [vol] }, false, { vol: '40' }, 'vol=40.5'],
  ['a player at its limit', { funList: [vol] }, false, { vol: '50' }, ''],
  ['a player that has told no level', { funList: [vol] }, false, {}, ''],
  ['a muted amplifier', { funList: [vol] }, true, { vol: '40', mute: 'true' }, 'mute=false, vol=40.5'],
  ['an amplifier with steps', { funList: has('volplus') }, true, {}, 'volplus=true'],
  ['an amplifier with neither', { funList: has('switch') }, true, {}, ''],
  ['a player without a level', { funList: has('switch') }, false, {}, 'volplus=true'],
])('louder: %s', (_, device, isAmplifier, values, sent) => {
  expect(said(volumeKeyWrites({ device, isAmplifier }, values, 1))).toBe(sent);
});

test('a film in seconds, whatever its player counts in', () => {
  const zd = { playinfo: '{"title":"A","status":true,"duration":3725000}', playpos: '65000', playstatus: 'true' };
  expect(filmOf({ pageType: 'zdplayer' }, zd)).toMatchObject({ duration: 3725, reports: [undefined, 65], runs: true });
  const aimei = { playinfo: '{"id":1,"playStatus":1,"duration":120,"playPosition":0}', playstatus: 'false' };
  expect(filmOf({ pageType: 'aimei_player' }, aimei)).toMatchObject({ duration: 120, reports: [0, undefined], runs: false });
  expect([0, 65, 3725].map(filmTimeText)).toEqual(['00:00', '01:05', '01:02:05']);
});

const button = (btnKey: string, btnType = 1): SelfButton => ({ btnType, btnKey, btnVal: 'true', btnName: btnKey });
const menu = button('menu');
const back = button('back');
const scene = button('7', 2);

test('of the ticked shortcuts only new ones are added, so that none comes back that another phone has deleted', () => {
  const changes = shortcutChanges([menu, back], new Set(['menutrue', 'backtrue']), [menu, scene]);
  expect(changes).toMatchObject({ add: [back], remove: [] });
});

test.each([
  ['both unticked', [menu, back], [], true],
  ['one unticked', [menu, back], ['menutrue'], false],
  ['both unticked beside a scene', [menu, back, scene], [], false],
  ['nothing ticked on a player without any', [], [], true],
])('a player keeps at least one shortcut: %s', (_, present, ticked, leavesNone) => {
  expect(shortcutChanges([menu, back], new Set(ticked), present).leavesNone).toBe(leavesNone);
});
