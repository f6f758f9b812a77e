// The HTTP interface of a film player: whether it answers, and the titles of its own library.
import { flag, list, number, record, text, textOrNumber, type Reader } from '../request/readers';
import type { Fields } from '../request/http';
import { lanRequest, lanSource, type LanOptions } from './lanRequest';

/** Where a player answers on the home network. */
export const PLAYER_PORT = 9529;

const readEntry = record(
  {
    id: textOrNumber,
    aggregationId: number,
    type: number,
    name: text,
    voteAverage: number,
    is4k: flag,
    is3d: flag,
    isBluRay: flag,
    videoinfo: record({ id: textOrNumber }, 'id'),
  },
  'id',
);
/** `videoinfo` marks a file that was never matched with a title. */
export type PosterEntry = NonNullable<ReturnType<typeof readEntry>>;

const readNames = list(record({ name: text }, 'name'));
const readVersion = record({ aggregationId: textOrNumber, isBluRay: flag, aggregation: record({ uri: text }) }, 'aggregationId');
/** For a title that it doesn't know, the player answers without `aggregation`, which counts as no answer. */
const readDetail = record(
  {
    aggregation: record(
      {
        id: textOrNumber,
        name: text,
        runTime: number,
        aggregation: record({ overview: text }),
        aggregations: list(readVersion),
      },
      'id',
    ),
    genres: readNames,
    directors: readNames,
    actors: readNames,
    vote: record({ weightedVote: number }),
  },
  'aggregation',
);
const readPage = record({ total: number, array: list(readEntry) });
const readFile = record({ id: textOrNumber, name: text, uri: text, isBluRay: flag }, 'id');

async function request<T>(ip: string, path: string, read: Reader<T>, query: Fields, options?: LanOptions) {
  const reply = await lanRequest({ ip, port: PLAYER_PORT }, path, { ...options, query });
  const answer = reply.ok ? read(reply.json) : undefined;
  if (!answer) throw new Error(`The player did not answer: ${reply.fault}`);
  return answer;
}

/** The requests reject when the player gives no valid answer, except for `getPlayStatus`, which never does. */
export const PlayerLocalApi = {
  getPlayStatus: (ip: string, options?: LanOptions) => lanRequest({ ip, port: PLAYER_PORT }, '/VideoPlay/getPlayStatus', options),
  getAggregations: (ip: string, query: { start: number; count: number; type: number }) =>
    request(ip, '/Poster/v2/getAggregations', readPage, query),
  getDetail: (ip: string, id: string | number) => request(ip, '/Poster/v2/getDetail', readDetail, { id }),
  getVideoInfo: (ip: string, id: string | number) => request(ip, '/Poster/v2/getVideoInfo', readFile, { id }),
  /** The address of a title's picture, for a frame of that size. */
  getPoster: (ip: string, id: string | number, w = 214, h = 300) =>
    lanSource({ ip, port: PLAYER_PORT }, '/Poster/v2/getPoster', { id, w, h }),
};
