// The films that a player reports to the cloud.
import { ServiceApi } from '#/core/request/ServiceApi';
import { required } from '#/core/request/accepted';
import type { TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { Poster } from '#/service/player';
import type { DeviceRecord } from '#/service/records';
import type { FilmList } from './FilmWall';

/** What a player has itself, what is in its cloud, and what it has played. */
export const resourceKinds: readonly { type: number; label: TextKey }[] = [
  { type: 0, label: 'local_resources' },
  { type: 1, label: 'cloud_resources' },
  { type: 2, label: 'playback_record' },
];

export const hasClips = ({ pageType }: Partial<DeviceRecord>) => pageType === 'wdplayer';

export function resourceList(player: Partial<DeviceRecord>, type: number, searchKey: string): FilmList<Poster> {
  const deviceId = player.uuid ?? '';
  return {
    query: [deviceId, type, searchKey],
    rows: 4,
    async load({ number: pageNo, size: pageSize }) {
      const fields = { deviceId, type, pageNo, pageSize, searchKey };
      const { list, total = 0 } = await (hasClips(player) ? required(ServiceApi.getWDPosters(fields)) : ServiceApi.getPosters(fields));
      return { items: list, more: pageNo * pageSize < total };
    },
    idOf: ({ posterId }) => posterId,
    face: ({ title, coverImg }) => ({ title, picture: coverImg }),
    open: ({ posterId }) => goTo('DefaultFilmDetail', { deviceId, movieId: posterId, checkedType: type }),
  };
}
