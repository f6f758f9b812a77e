import { expect, test } from 'vitest';
import { changeVolume, musicPlays, prevOrNext, togglePlay, type MusicCommand } from './music';
import { musicInfo } from './musicInfo';
import { playerCommand, playingOf } from './player';

const json = JSON.stringify;
const host = (pageType: string, funs = 'switch vol') => ({ pageType, funList: funs.split(' ').map((funNo) => ({ funNo })) });
const said = (command: MusicCommand) =>
  Array.isArray(command)
    ? command.map(({ funNo, value, hold, storeOnly }) => `${funNo}=${value}${hold ? ' held' : ''}${storeOnly ? ' unsent' : ''}`).join(', ')
    : command;

test.each([
  ['aimei_player', 'true', 'keyclick=21, playstatus=false, keyclick=22'],
  ['zdplayer', 'false', 'keyclick=16, playstatus=true, keyclick=17'],
  ['oppoplayer', '', 'quickback=true, playstatus=true, quickforward=true'],
  ['wdplayer', '2', 'quickback=true, playstatus=1, quickforward=true'],
  ['wdplayer', '1', 'quickback=true, playstatus=2, quickforward=true'],
])('the keys of %s at "%s"', (pageType, playstatus, sent) => {
  const keys = ['rewind', 'toggle', 'forward'] as const;
  expect(said(keys.flatMap((key) => playerCommand({ pageType }, { playstatus }, key)))).toBe(sent);
});

test.each([
  ['aimei_player', { id: 7, playStatus: 1 }, 'movie', '7'],
  ['aimei_player', { id: 7, playStatus: 0 }, 'name', ''],
  ['zdplayer', { title: 'Coast' }, 'title', 'Coast'],
  ['wdplayer', { mgid: '11', fileName: 'a.mkv' }, 'clip', '11'],
  ['defaultplayer', { mgid: '11', fileName: 'a.mkv' }, 'name', 'a.mkv'],
  ['oppoplayer', { fileName: 'a.mkv' }, 'name', ''],
])('%s names what it plays by %j', (pageType, playinfo, by, text) => {
  expect(playingOf({ pageType }, { playinfo: json(playinfo) })).toEqual({ by, text });
});

test.each([
  ['defaultmusic2', { source: '1' }, 'play_tip', 'next=true, position=0'],
  ['defaultmusic2', { switch: 'false', playstatus: 'true' }, 'switch=true, playstatus=true', 'next=true, position=0'],
  ['pad_86', { switch: 'true', playstatus: 'true' }, 'playstatus=false', 'skip=2, position=0'],
  ['sonos', { switch: 'true', playstatus: 'buffering' }, 'playstatus=false', 'timeposition=0 held unsent, skip=2'],
  ['backaudio', { switch: 'false' }, 'open_channel_switch_tip', 'open_channel_switch_tip'],
  ['hope', {}, 'playstatus=true', 'position=0 unsent, next=true'],
])('play and next of %s at %j', (pageType, values, play, next) => {
  expect([togglePlay(host(pageType), values), prevOrNext(host(pageType), values, 'next')].map(said)).toEqual([play, next]);
});

test('a host that is off does not play, and one with zones takes its volume by zone', () => {
  expect([host('hope'), host('hope', 'vol')].map((each) => musicPlays(each, { playstatus: 'playing' }))).toEqual([false, true]);
  const zoned = ['hope', 'defaultmusic2'].map((kind) => said(changeVolume(host(kind, 'vol regionvol'), 40)));
  expect(zoned).toEqual(['regionvol={"1":"40"}', 'vol=40 held']);
});

const cover = 'http://a/b.jpg';

test.each([
  ['hope', { playinfo: '{broken' }, ['none_song', 'none_song', '']],
  ['hope', { currentmusic: json({ musicName: 'A', artistName: 'B', cover }) }, ['A', 'B', cover]],
  ['sonos', { musicinfo: json({ title: 'A', creator: 'B', cover: 'http://0.0.0.0:1400/art' }) }, ['A', 'B', '']],
  ['defaultmusic2', { source: '5', playinfo: json({ name: 'A', album: 'C', picUrl: cover }) }, ['A', '-C', cover]],
  ['defaultmusic2', { source: '0', playinfo: json({ name: 'A', artist: 'B', album: '' }) }, ['A', '', '']],
  ['zxf_music', { playinfo: json({ songName: 'A', singerName: 'B', albumName: 'C', albumPic: cover }) }, ['A', 'B-C', cover]],
  [
    'backaudio_new',
    { currentmusic: json({ media: { freq: 88.5, singer: [{ name: 'B' }, { name: 'D' }], pic: btoa(cover) } }) },
    ['88.5', 'B,D', cover],
  ],
])('the song of %s in %j', (pageType, values, [title, singer, imgItem]) => {
  expect(musicInfo(host(pageType), values, (key) => key)).toEqual({ title, singer, imgItem });
});
