import type { Rows } from '#/navigation/row';
import type { MovieClip } from '#/service/dodad';

/** All name the player. Its address and serial number are read from its own record. */
type Params = {
  VideoSearch: { deviceId: string };
  VideoDetail: { movieId: string; deviceId: string };
  /** `checkedType`: 0 a film of the player, 1 of its cloud, 2 of its play history. */
  DefaultFilmDetail: { movieId: string; deviceId: string; checkedType?: number };
  /** `isVideo`: a file that was never matched with a title. */
  ZdFilmDetail: { movieId: string; deviceId: string; isVideo?: boolean };
  /** `range`: 1 films in the cloud, 2 those on the player. */
  VideoChannel: { deviceId: string; chanId: string; range?: number; title?: string };
  MgTv: { deviceId: string; title?: string };
  MgTvSearch: { deviceId: string; vodTypeId?: number; title?: string };
  /** No request gives a single clip, so its list hands it over. A link shows only its parts. */
  MgTvDetail: { deviceId: string; clipId: string; vodTypeId?: number; movieDetail?: MovieClip };
};

export const routes: Rows<Params> = {
  VideoSearch: { title: ['fixed', 'search'], screen: () => import('./movies/VideoSearch') },
  VideoDetail: { title: ['fixed', 'film_details'], screen: () => import('./movies/VideoDetail') },
  DefaultFilmDetail: { title: ['fixed', 'film_details'], screen: () => import('./DefaultFilmDetail') },
  ZdFilmDetail: { title: ['fixed', 'film_details'], screen: () => import('./ZdFilmDetail') },
  VideoChannel: { title: ['nonEmpty', '影片列表'], screen: () => import('./movies/VideoChannel') },
  MgTv: { title: ['present', '芒果TV'], screen: () => import('./clips/MgTv') },
  MgTvSearch: { title: ['present', '搜索电影'], screen: () => import('./clips/MgTvSearch') },
  MgTvDetail: { title: ['fixed', 'detail'], screen: () => import('./clips/MgTvDetail') },
};
