import { expect, test } from 'vitest';
import { musicPlays, prevOrNext, seekPosition, togglePlay, togglePlayMode, type MusicCommand } from './music';
import { parseLrc } from './lyrics';
import { tickResync, type Resync } from './musicClock';
import { reportedSeconds, musicInfo } from './musicInfo';
import { backNewPlayCommand, playSmatekSong, playSong } from './musicSelect';
import { changeVolume, levelAfterKey, volumeOf, volumeZones } from './musicVolume';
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
  ['wdplayer', 'true', 'quickback=true, playstatus=2, quickforward=true'],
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
  ['backaudio', { switch: 'false' }, 'device_not_open_tip', 'device_not_open_tip'],
  ['hope', {}, 'playstatus=true', 'position=0 unsent, next=true'],
])('play and next of %s at %j', (pageType, values, play, next) => {
  expect([togglePlay(host(pageType), values), prevOrNext(host(pageType), values, 'next')].map(said)).toEqual([play, next]);
});

test('a host that is off does not play, and a Yodaar host plays on its page until it tells', () => {
  expect([host('hope'), host('hope', 'vol')].map((each) => musicPlays(each, { playstatus: 'playing' }, 'tile'))).toEqual([false, true]);
  expect(['', 'false'].map((on) => musicPlays(host('sbk'), { playstatus: 'playing', switch: on }))).toEqual([true, false]);
  const told = [{}, { playstatus: 'false' }].map((values) => musicPlays(host('defaultmusic'), values));
  expect([...told, musicPlays(host('defaultmusic'), {}, 'tile'), musicPlays(host('sbk'), {})]).toEqual([true, false, false, false]);
});

const zones = { vol: '200', regionvol: json({ 1: '30', 2: '20' }) };

test.each([
  ['pad_86', 'vol regionvol', '1', zones, 'regionvol={"1":"31","2":"20"} unsent, regionvol={"1":"31"} held'],
  ['sbk', 'vol regionvol', '2', zones, 'regionvol={"1":"30","2":"21"} unsent, regionvol={"2":"21"} held'],
  ['sbk', 'vol regionvol', '2', { vol: '200' }, 'vol=201 held unsent, regionvol={"1":"201"} held'],
  ['sbk', 'regionvol', '1', zones, 'regionvol={"1":"31","2":"20"} unsent, regionvol={"1":"31"} held'],
  ['backaudio', 'vol', '1', zones, 'vol=201 held'],
  ['defaultmusic2', 'vol regionvol', '2', zones, 'vol=201 held'],
])('the volume sheet of %s with %s and %s zones, a level higher', (pageType, funs, area_num, values, sent) => {
  const device = { ...host(pageType, funs), properties: { area_num } };
  const zone = volumeZones(device, values).at(-1);
  expect(said(changeVolume(device, values, volumeOf(device, values, zone) + 1, zone))).toBe(sent);
});

const cover = 'http://a/b.jpg';

test.each([
  ['hope', { playinfo: '{broken' }, ['none_song', 'none_song', '']],
  ['hope', { currentmusic: json({ musicName: 'A', artistName: 'B', cover }) }, ['A', 'B', cover]],
  ['backaudio', { currentmusic: json({ media: { songName: 'A', singer: [{ name: 'B' }], picUrl: cover } }) }, ['A', 'B', cover]],
  ['sonos', { musicinfo: json({ title: 'A', creator: 'B', cover: 'http://0.0.0.0:1400/art' }) }, ['A', 'B', '']],
  ['defaultmusic2', { source: '5', playinfo: json({ name: 'A', album: 'C', picUrl: cover }) }, ['A', '-C', cover]],
  ['defaultmusic2', { source: '0', playinfo: json({ name: 'A', artist: 'B', album: '' }) }, ['A', '', '']],
  ['zxf_music', { playinfo: json({ songName: 'A', singerName: 'B', albumName: 'C', albumPic: cover }) }, ['A', 'B-C', cover]],
  [
    'backaudio_new',
    { currentmusic: json({ media: { freq: 88.5, singer: [{ name: 'B' }, { name: 'D' }], pic: btoa(cover) } }) },
    ['88.5', 'B,D', cover],
  ],
  ['backaudio_new', { currentmusic: json({ name: 'Line in' }) }, ['Line in', 'unknown', '']],
  ['backaudio_new', {}, ['none_song', 'unknown', '']],
])('the song of %s in %j', (pageType, values, [title, singer, imgItem]) => {
  expect(musicInfo(host(pageType), values, (key) => key)).toMatchObject({ title, singer, imgItem });
});

test.each([
  ['hope', { playinfo: json({ duration: 215 }) }],
  ['hope', { currentmusic: json({ totalTime: 215_900 }) }],
  ['hope', { playinfo: json({ name: 'A' }), totaltime: '215' }],
  ['backaudio', { currentmusic: json({ media: { duration: 215 } }) }],
  ['wise', { playinfo: json({ duration: 215_000 }) }],
])('the song of %s in %j lasts 215 seconds', (pageType, values) => {
  expect(musicInfo(host(pageType), values, (key) => key).duration).toBe(215);
});

test('a Smatek host that is off is switched on from its page, but not from its tile', () => {
  const sent = (['page', 'tile'] as const).map((place) => said(togglePlay(host('pad_86'), { switch: 'false' }, place)));
  expect(sent).toEqual(['switch=true, playstatus=true', 'playstatus=true']);
});

test.each([
  ['sonos', 'timeposition', '1200000', 5400, 1200, 'timeposition=90000 held'],
  ['miyue', 'position', '1200000', 5400, 1200, 'position=90000 held'],
  ['hope', 'position', '1500', 5400, 1500, 'position=90 unsent, position=90000 held'],
  ['sbk', 'position', '1500', 0, 1, 'position=90'],
  ['sbk', 'position', '1500', 5400, 1500, 'position=90'],
  ['pad_86', 'position', '1500', 0, 1500, 'position=90'],
  ['defaultmusic2', 'position', '1500', 0, 1500, 'position=90 held'],
])('the position of %s with %s at %s in a song of %i s', (pageType, funNo, value, duration, seconds, seek) => {
  const device = host(pageType, funNo);
  expect([reportedSeconds(device, { [funNo]: value }, duration), said(seekPosition(device, 90))]).toEqual([seconds, seek]);
});

test.each(['sonos', 'hope', 'miyue', 'defaultmusic2'])(
  '%s may report a sought position in either unit, and a little beside it',
  (pageType) => {
    const { hold } = seekPosition(host(pageType, 'position timeposition'), 90).at(-1)!;
    const counts = (reported: string) => typeof hold === 'function' && hold(reported);
    expect(['90', '91', '93000', '90.0'].map(counts)).toEqual([true, true, true, true]);
    expect(['0', '60', '150000', ''].map(counts)).toEqual([false, false, false, false]);
  },
);

test.each([
  ['sbk', '1', 'playmode=2'],
  ['sbk', '3', 'playmode=1'],
  ['sbk', '9', 'playmode=1'],
  ['pad_86', '2', 'playmode=0 held'],
  ['defaultmusic2', '', 'playmode=1 held'],
  ['wise', '3', 'playmode=1'],
  ['wise', '7', ''],
  ['defaultmusic', '', 'playmode=2'],
  ['backaudio', '4', 'playmode=1'],
])('the mode of %s after "%s"', (pageType, playmode, sent) => {
  expect(said(togglePlayMode({ pageType, funList: [{ funNo: 'playmode', validVals: ['1', '2', '3'] }] }, { playmode }))).toBe(sent);
});

test('a player for which 0 and 4 both mean "in order" goes through its other modes from either', () => {
  const player = { pageType: 'sonos', funList: [{ funNo: 'playmode', validVals: ['0', '1', '2', '3', '4'] }] };
  const after = ['0', '1', '2', '3', '4', ''].map((playmode) => said(togglePlayMode(player, { playmode })));
  expect(after).toEqual(['playmode=1', 'playmode=2', 'playmode=3', 'playmode=4', 'playmode=1', 'playmode=1']);
});

test.each([
  [62, 1, 100, 67],
  [3, -1, 100, 2],
  [0, -1, 100, 0],
  [98, 1, 100, 100],
  [20, 1, 30, 21],
] as const)('a volume key at %i in direction %i, up to %i', (level, direction, max, next) => {
  expect(levelAfterKey(level, direction, { min: 0, max })).toBe(next);
});

test.each([
  [false, 80, [40, 60, 80]],
  [true, 10, [4, 7, 10]],
])('with the song ended %s, the ticks at which the host is asked again', (ended, ticks, expected) => {
  let state: Resync = { count: 0 };
  const asked = Array.from({ length: ticks }, (_, tick) => tick + 1).filter(() => 'ask' in (state = tickResync(state, 'song', ended)));
  expect(asked).toEqual(expected);
});

test('play commands', () => {
  expect(said(playSong('a.mp3', 0))).toBe('musicselect={"url":"a.mp3","albumUrl":"","source":0}');
  expect(said(playSmatekSong({ songId: 1, songMId: 'm' }, 3, { type: 21, id: 9 }))).toBe(
    'musicselect={"songId":1,"songMId":"m","index":3,"type":1,"id":9}',
  );
  const list = Array.from({ length: 450 }, (_, songId) => ({ songId }));
  expect(backNewPlayCommand({ songId: 1 }, { list })).toEqual({
    type: 'CloudSongList',
    playMedia: { songId: 1 },
    mediaList: list.slice(0, 300),
  });
});

test('lyrics are sorted by time, and lines without text or time are left out', () => {
  const lines = parseLrc('[ti:Song]\n[01:03][00:12.50]again\r\n[00:20]\n[00:30]once');
  expect(lines.map(({ second, content }) => `${second} ${content}`)).toEqual(['12 again', '30 once', '63 again']);
});
