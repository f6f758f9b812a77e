import { get } from './row';

export const dodad = {
  getMovieClip4Page: get('/dodad/getMovieClip4Page', 'page pageSize vodTypeId searchParam year kind area', { cache: 'getMovieClip4Page' }),
  getClipCondition: get('/dodad/getClipCondition', 'vodTypeId', { cache: 'getClipCondition' }),
  getMoviePart4Page: get('/dodad/getMoviePart4Page', 'page pageSize clipId', { cache: 'getMoviePart4Page' }),
  getMoviePartDetail: get('/dodad/getMoviePartDetail', 'partId', { cache: 'getMoviePartDetail' }),
};
