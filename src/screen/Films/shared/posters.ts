// The titles that a player at the home's address has in its own library.
import { PlayerLocalApi, type PosterEntry } from '#/core/lan/filmPlayer';
import type { TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import type { FilmList } from './FilmWall';

/** In the order in which they are offered. */
export const posterCategories: readonly { type: number; label: TextKey | '4K' | '3D' }[] = [
  { type: 0, label: 'all' },
  { type: 12, label: 'movie' },
  { type: 4, label: 'tv_play' },
  { type: 5, label: 'blue_ray' },
  { type: 6, label: '4K' },
  { type: 7, label: '3D' },
  { type: 8, label: 'kids' },
  { type: 9, label: 'recently_add' },
  { type: 10, label: 'not_watched' },
  { type: 1, label: 'collect' },
  { type: 2, label: 'viewing_records' },
  { type: 11, label: 'unmatched' },
];

/** A folder, which has nothing to play. */
const isFolder = ({ aggregationId, type }: PosterEntry) => aggregationId === -1 && type === 6;

/** One decimal, or the empty text for none. */
export const scoreText = (score: number | undefined) => (score ? score.toFixed(1) : '');

export function posterList({ uuid: deviceId = '', properties }: Partial<DeviceRecord>, type: number): FilmList<PosterEntry> {
  const ip = properties?.ip ?? '';
  return {
    query: [ip, type],
    rows: 10,
    async load({ offset: start, size }) {
      const { array = [], total = 0 } = await PlayerLocalApi.getAggregations(ip, { start, count: size, type });
      // The player counts folders, too. After a last page that is full, one more is asked for.
      return { items: array.filter((entry) => !isFolder(entry)), more: total >= start + size };
    },
    idOf: ({ id }) => String(id),
    face: ({ id, name, voteAverage, is4k, is3d, isBluRay }, t) => ({
      title: name,
      picture: PlayerLocalApi.getPoster(ip, id),
      whole: true,
      score: scoreText(voteAverage),
      tag: is4k ? '4K' : is3d ? '3D' : isBluRay ? t('blue_ray') : undefined,
    }),
    open: ({ id, videoinfo }) => goTo('ZdFilmDetail', { deviceId, movieId: String(videoinfo?.id ?? id), isVideo: !!videoinfo }),
  };
}
