import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  VideoSearch: { deviceId: string; sn?: string };
  VideoDetail: { movieId: string; deviceId: string; sn?: string };
  DefaultFilmDetail: Undeclared;
  ZdFilmDetail: Undeclared;
  VideoChannel: Undeclared;
  MgTv: { deviceId: string; title?: string };
  MgTvSearch: Undeclared;
  MgTvDetail: Undeclared;
};

export const routes: Rows<Params> = {
  VideoSearch: { title: ['fixed', 'search'] },
  VideoDetail: { title: ['fixed', 'film_details'] },
  DefaultFilmDetail: { title: ['fixed', 'film_details'] },
  ZdFilmDetail: { title: ['fixed', 'film_details'] },
  VideoChannel: { title: ['nonEmpty', '影片列表'] },
  MgTv: { title: ['present', '芒果TV'] },
  MgTvSearch: { title: ['present', '搜索电影'] },
  MgTvDetail: { title: ['fixed', 'detail'] },
};
