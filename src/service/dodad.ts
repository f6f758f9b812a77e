import type { Page } from './records';
import { get, is } from './row';

/** An entry of the clip catalogue. `vodTypeId`: 1 variety show, 2 series, 3 film. */
export type MovieClip = {
  clipId: string;
  name?: string;
  vodTypeId?: number;
  /** Its poster. */
  imgV2?: string;
  scores?: string;
  leader?: string;
  kind?: string;
  year?: string;
  area?: string;
  totalNumber?: number;
  playTime?: string;
  story?: string;
};

/** `isIntact`: 1 a whole part, 3 a trailer. Only those with the `status` 1 are for showing. */
export type MoviePart = {
  clipId: string;
  partId: string;
  name?: string;
  /** Its pictures in portrait and in landscape format. */
  imageV?: string;
  imageH?: string;
  serialNo?: number;
  awards?: string;
  releaseTime?: string;
  /** In seconds. */
  duration?: number;
  vipMark?: number;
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
  getMoviePart4Page: get('/dodad/getMoviePart4Page', 'page pageSize clipId', {
    cache: 'getMoviePart4Page',
    answer: is<Page<MoviePart>>,
  }),
  getMoviePartDetail: get('/dodad/getMoviePartDetail', 'partId', { cache: 'getMoviePartDetail', answer: is<MoviePart> }),
};
