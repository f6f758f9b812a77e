// How each kind of host speaks of the one player: its song, its position, the play commands it takes and the requests it answers.
import { sheets, type Song } from './catalogue';

type Fields = Record<string, unknown>;

/** What a play command asks for. Without `sheetId` the song is looked for in the queue, and without `songId` a sheet plays from its start. */
export type Choice = { sheetId?: unknown; songId?: unknown };

export type Dialect = {
  /** The function that tells the song, and the song in its words. */
  songFun: string;
  song: (song: Song) => object;
  /** The function that tells the position, and how many of its units make a second. */
  position: [funNo: string, perSecond: number];
  /** The units of a written position, where they differ. */
  seekPerSecond?: number;
  /** The values of `playmode` that shuffle and that repeat one song. */
  modes: { random: string; single: string };
  /** Reads a value of `musicselect`. */
  select?: (command: Fields) => Choice;
  /** By a request's `type` or `funNo`. Any other request is answered with "ERROR". */
  answers?: Record<string, (request: Fields, queue: { id: number; songs: Song[] }) => unknown>;
};

export const pageOf = <T>(all: T[], start: number, size: unknown) => all.slice(start, start + Number(size));

const usual: Dialect = {
  songFun: 'playinfo',
  song: ({ id, title, singer, album, duration, cover }) => ({ songId: id, title, singer, album, duration, cover }),
  position: ['position', 1],
  modes: { random: '1', single: '2' },
};

const smatekSong = ({ id, title, singer, album, duration, cover, playable }: Song) => ({
  songId: id,
  songMId: `m${id}`,
  songName: title,
  singerName: singer,
  albumName: album,
  songPlayTime: duration,
  albumPic: cover,
  playable: Number(playable),
  unplayableMsg: playable ? '' : 'This song is for members only.',
});

const smatek: Dialect = {
  ...usual,
  song: smatekSong,
  select: ({ songId, id }) => ({ songId, sheetId: id }),
  answers: { getPlayList: ({ page, pageSize }, { songs }) => pageOf(songs, Number(page) * Number(pageSize), pageSize).map(smatekSong) },
};

const yodarSong = ({ id, title, singer, album, duration, cover }: Song) => ({
  id,
  name: title,
  artist: singer,
  album,
  duration,
  picUrl: cover,
});

const backMedia = ({ id, title, singer, album, duration, cover, playable }: Song) => ({
  songId: id,
  songName: title,
  singer: [{ name: singer }],
  albumName: album,
  duration,
  picUrl: cover,
  privilege: playable ? 0 : 3,
});

const backAudio: Dialect = {
  ...usual,
  songFun: 'currentmusic',
  song: (song) => ({ media: backMedia(song) }),
  modes: { random: '3', single: '4' },
};

const dialects: Partial<Record<string, Dialect>> = {
  sonos: {
    ...usual,
    songFun: 'musicinfo',
    song: ({ title, singer, album, duration, cover }) => ({ title, creator: singer, album, duration, cover }),
    position: ['timeposition', 1000],
  },
  sbk: { ...usual, select: ({ songId, listId }) => ({ songId, sheetId: listId ?? 3 }) },
  wise: { ...usual, songFun: 'currentmusic', position: ['position', 1000], modes: { random: '3', single: '2' } },
  hope: { ...usual, seekPerSecond: 1000, select: ({ songId }) => ({ songId }) },
  miyue: { ...usual, position: ['position', 1000] },
  backaudio: backAudio,
  backaudio_new: {
    ...backAudio,
    select: ({ media, playMedia, beginMedia }) => ({ songId: Reflect.get(Object(beginMedia ?? playMedia ?? media), 'songId') }),
    answers: {
      Current: ({ pageNum, pageSize }, { songs }) => ({
        total: songs.length,
        mediaList: pageOf(songs, (Number(pageNum) - 1) * Number(pageSize), pageSize).map(backMedia),
      }),
    },
  },
  defaultmusic2: {
    ...usual,
    song: yodarSong,
    select: ({ id, albumId }) => ({ songId: id, sheetId: albumId }),
    answers: {
      musiclist: ({ begin, size }, { id, songs }) => ({
        id,
        total: songs.length,
        nodeList: pageOf(songs, Number(begin), size).map(yodarSong),
      }),
      album_list: ({ begin, size }) => ({
        nodeList: pageOf(sheets, Number(begin), size).map(({ id, name, cover }) => ({ id, name, picUrl: cover })),
      }),
    },
  },
  pad_86: smatek,
  zxf_music: smatek,
};

export const dialectOf = (pageType: string) => dialects[pageType] ?? usual;
