import type { Page } from './records';
import { get, is } from './row';

export type MovieClip = { clipId: string; name: string; imageV?: string };

export type MoviePart = MovieClip & {
  partId: string;
  serialNo?: number | string;
  awards?: string;
  imageH?: string;
  releaseTime?: string;
  vipMark?: number | string;
  isIntact?: number;
  status?: number;
};

export const dodad = {
  getMovieClip4Page: get('/dodad/getMovieClip4Page', 'page pageSize vodTypeId searchParam= year= kind= area=', {
    cache: 'getMovieClip4Page',
    answer: is<Page<MovieClip>>,
  }),
  getClipCondition: get('/dodad/getClipCondition', 'vodTypeId', {
    cache: 'getClipCondition',
    answer: is<{ kindConditions?: string[]; yearConditions?: string[]; areaConditions?: string[] }>,
  }),
  getMoviePart4Page: get('/dodad/getMoviePart4Page', 'page pageSize clipId', { cache: 'getMoviePart4Page', answer: is<Page<MoviePart>> }),
  getMoviePartDetail: get('/dodad/getMoviePartDetail', 'partId', { cache: 'getMoviePartDetail', answer: is<MoviePart> }),
};
