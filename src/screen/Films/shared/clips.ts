// The clip catalogue of the cloud, for players that can show it.
import { ServiceApi } from '#/core/request/ServiceApi';
import type { TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { MovieClip } from '#/service/dodad';
import type { FilmList } from './FilmWall';

/** `vodTypeId`, its name, and the title of its search page. */
export const clipKinds: readonly { type: number; label: TextKey; search: TextKey }[] = [
  { type: 3, label: '电影', search: '搜索电影' },
  { type: 2, label: '电视剧', search: '搜索电视剧' },
  { type: 1, label: '综艺', search: '搜索综艺' },
];

const VARIETY = 1;
const MAX_PARTS = 1000;

/** The parts of a variety show are known by their pictures, others by their numbers. */
export const showsPictures = (vodTypeId: string | number | undefined) => Number(vodTypeId) === VARIETY;

export const loadParts = (clipId: string, options?: { loading: boolean }) =>
  ServiceApi.getMoviePart4Page({ page: 1, pageSize: MAX_PARTS, clipId }, options);

export type ClipFilter = { searchParam?: string; year?: string; kind?: string; area?: string };

export function clipList(deviceId: string, vodTypeId: number, filter: ClipFilter = {}): FilmList<MovieClip> {
  return {
    query: [vodTypeId, filter],
    rows: 8,
    async load({ number: page, size: pageSize }) {
      const { list, total = 0 } = await ServiceApi.getMovieClip4Page({ page, pageSize, vodTypeId, ...filter });
      return { items: list, more: page * pageSize < total };
    },
    idOf: ({ clipId }) => clipId,
    face: ({ name, imgV2, scores = '' }) => ({ title: name, picture: imgV2, score: scores }),
    open: (clip) =>
      goTo('MgTvDetail', { deviceId, clipId: clip.clipId, vodTypeId: Number(clip.vodTypeId ?? vodTypeId), movieDetail: clip }),
  };
}
