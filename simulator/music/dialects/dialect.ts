import type { Song } from '../catalogue';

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

export const usual: Dialect = {
  songFun: 'playinfo',
  song: ({ id, title, singer, album, duration, cover }) => ({ songId: id, title, singer, album, duration, cover }),
  position: ['position', 1],
  modes: { random: '1', single: '2' },
};
