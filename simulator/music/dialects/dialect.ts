import type { FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import type { Song } from '../catalogue';
import type { Shelf } from '../shelf';

export type Fields = Record<string, unknown>;

/**
 * What a play command asks for. Without `sheetId` the song is looked for in the queue, and without `songId` a sheet plays from its start.
 * With `songs`, these become the queue.
 */
export type Choice = { sheetId?: unknown; songId?: unknown; songs?: readonly Song[] };

/** The songs of the queue, the place of the one that plays, and what the host keeps besides. */
export type Now = { songs: readonly Song[]; track: number; shelf: Shelf };

export type Dialect = {
  /** The function that tells the song, and the song in its words. */
  songFun: string;
  song: (song: Song) => object;
  /** The function that tells the song's length in seconds, where that isn't said with the song. */
  lengthFun?: string;
  /** The function that tells the position, and how many of its units make a second. */
  position: [funNo: FunKey, perSecond: number];
  /** The units of a written position, where they differ. */
  seekPerSecond?: number;
  /** The values of `playmode` that shuffle and that repeat one song. */
  modes: { random: string; single: string };
  /** The values of `source` that only pass a sound through, with what the host says instead of a song. */
  inputs?: Record<string, object>;
  /** Reads a value of `musicselect` or `selectsong`. `text` is that value, for hosts that send no JSON. */
  select?: (command: Fields, now: Now, text: string) => Choice | undefined;
  /** Carries out a value of `musiclistop` or `playfav`, and gives the queue if that changes. */
  operate?: (command: Fields, now: Now) => readonly Song[] | undefined;
  /** By a request's `type` or `funNo`. Any other request is answered with "ERROR". A text is sent as it is. */
  answers?: Record<string, Answer>;
};

/** The host's values, and the way to report others. */
type Host = { values: FunValues; report: (funs: FunValues) => void };

/** `request.command` is the large command that a request refers to. */
export type Answer = (request: Fields, queue: { id: number; songs: Song[] }, shelf: Shelf, host: Host) => unknown;

/** The songs that a command names, one or a list of them. Those that don't exist are left out. */
export const songsIn = (named: unknown, find: (one: unknown) => Song | undefined) => [named].flat().flatMap((one) => find(one) ?? []);

export const pageOf = <T>(all: readonly T[], start: number, size: unknown) => all.slice(start, start + Number(size));

/** One page of a list, for requests that count pages from 1. */
export const pageFrom1 = <T>(all: readonly T[], page: unknown, size: unknown) => pageOf(all, (Number(page) - 1) * Number(size), size);

export const usual: Dialect = {
  songFun: 'playinfo',
  song: ({ id, title, singer, album, duration, cover }) => ({ songId: id, title, singer, album, duration, cover }),
  position: ['position', 1],
  modes: { random: '1', single: '2' },
};
