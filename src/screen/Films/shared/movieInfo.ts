// The service of others that knows the films of a player. It names the player by its serial number, and gets none of our headers.
import { invalidate } from '#/core/events/changes';
import type { LoadOptions } from '#/core/loading/useLoad';
import { thirdGet } from '#/core/request/client';
import type { Fields } from '#/core/request/http';
import { list, number, record, text, textOrNumber, type Reader } from '#/core/request/readers';
import { movieBase } from '#/platform/serviceBases';

const named = { id: textOrNumber, name: text, smallPoster: text };
/** `rating` is in tenths of a point. `fileStatus`: 0 only in the cloud, 1 on its way to the player, 2 on the player. */
const summary = { ...named, rating: number, fileStatus: number };
const readSummary = record(summary, 'id');
export type MovieSummary = NonNullable<ReturnType<typeof readSummary>>;

const readChannel = record({ id: textOrNumber, name: text, chanMovieList: list(readSummary) }, 'id');
export type MovieChannel = NonNullable<ReturnType<typeof readChannel>>;

/** A choice of a filter. `type`: 1 kinds, 2 years, 3 regions, others as the service likes. */
const readCondition = record({ type: number, value: text, name: text }, 'type', 'value', 'name');
export type MovieCondition = NonNullable<ReturnType<typeof readCondition>>;

const readDetail = record(
  {
    ...summary,
    hash: text,
    favStatus: number,
    /** In seconds, where it was last stopped. */
    playPosition: number,
    times: text,
    area: text,
    category: text,
    /** In minutes. */
    timeLong: text,
    movieDesc: text,
    previewPoster: text,
    relMovieList: list(readSummary),
  },
  'id',
);
export type MovieDetailRecord = NonNullable<ReturnType<typeof readDetail>>;

const readPlay = record({ ...named, hash: text, playPosition: number, updateTime: text }, 'id');
export type PlayRecord = NonNullable<ReturnType<typeof readPlay>>;

/** `speed` in kilobytes a second, `fileSize` in bytes, `progress` in thousandths. `state`: -1 failed, 0 paused, 1 under way, 2 waiting. */
const readTask = record({ ...named, hash: text, speed: number, fileSize: number, progress: number, state: number }, 'id');
export type DownloadTask = NonNullable<ReturnType<typeof readTask>>;

const readFinished = record({ ...named, fileSize: number, updateTime: text }, 'id');
export type FinishedDownload = NonNullable<ReturnType<typeof readFinished>>;

/** `state` as in a task, and 3 when it is complete. */
const readDownload = record({ id: textOrNumber, hash: text, state: number });
export type DownloadInfo = NonNullable<ReturnType<typeof readDownload>>;

const ask = (operation: string, query: Fields, options?: LoadOptions) => thirdGet(`${movieBase}/mobile/movie/${operation}`, query, options);

/** Lists reject when there is no answer, so that a failure can't look like an empty list. The service may leave out an empty one. */
const listOf =
  <F extends Fields, T>(operation: string, row: Reader<T>) =>
  async (fields: F, options?: LoadOptions) => {
    const answer = record({ dataList: list(row), total: number, fault: text })(await ask(operation, fields, options));
    if (!answer || answer.fault) throw new Error(`${operation} got no answer.`);
    return { items: answer.dataList ?? [], total: answer.total ?? 0 };
  };

/** The record, or undefined. */
const oneOf =
  <F extends Fields, T>(operation: string, read: Reader<T>) =>
  async (fields: F) =>
    record({ data: read })(await ask(operation, fields))?.data as T | undefined;

/** Whether it was done. */
const action =
  <F extends Fields>(operation: string) =>
  async (fields: F) => {
    const done = record({ message: text })(await ask(operation, fields))?.message === 'success';
    if (done) invalidate('films');
    return done;
  };

type Player = { sn: string };
type OnePage = { offset: number; pageSize: number };
type File = Player & { hash: string };

/** `range`: 0 all films, 1 those in the cloud, 2 those on the player. */
export const MovieInfoApi = {
  chanList: listOf<{ range: number } & Player, MovieChannel>('chanList', readChannel),
  chanMovieList: listOf<Player & OnePage & { range: number; chanId: string | number }, MovieSummary>('chanMovieList', readSummary),
  movieList: listOf<Player & OnePage & { range: number; search: string; cond: string }, MovieSummary>('movieList', readSummary),
  condList: listOf<Player, MovieCondition>('condList', readCondition),
  movieDetail: oneOf<Player & { movieId: string | number }, MovieDetailRecord>('movieDetail', readDetail),
  favMovie: action<Player & { movieId: string | number; status: 0 | 1 }>('favMovie'),
  favMovieList: listOf<Player, MovieSummary>('favMovieList', readSummary),
  ewatchPlayList: listOf<Player, PlayRecord>('ewatchPlayList', readPlay),
  deleteEwatchFile: action<File>('deleteEwatchFile'),
  ewatchDownList: listOf<Player, DownloadTask>('ewatchDownList', readTask),
  downFinishList: listOf<Player, FinishedDownload>('downFinishList', readFinished),
  addEwatchDown: action<File>('addEwatchDown'),
  ewatchDownInfo: oneOf<File, DownloadInfo>('ewatchDownInfo', readDownload),
  resumeDown: action<File>('resumeDown'),
  pauseDown: action<File>('pauseDown'),
  deleteEwatchDown: action<File>('deleteEwatchDown'),
};

/** The kinds of a film stand in one text, with commas between. */
export const factsOf = ({ times = '', area = '', category = '' }: Partial<MovieDetailRecord>) =>
  [times, area, ...category.split(',')].filter(Boolean).join('/');
