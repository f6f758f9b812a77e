// The parts of a clip: episodes, a feature, trailers.
import { formatTime } from '#/core/format/time';
import type { TextKey } from '#/locales/text';
import type { MoviePart } from '#/service/dodad';
import type { ColorName } from '#/theme/theme';
import type { colors } from './colors';

const WHOLE = 1;
const TRAILER = 3;

/** The service also sends parts that the user isn't meant to see. */
export const shownParts = (parts: readonly MoviePart[] = []) =>
  parts.filter(({ isIntact, status }) => (isIntact === WHOLE || isIntact === TRAILER) && status === 1);

export function tagOf({ vipMark, isIntact }: MoviePart): { label: TextKey | 'VIP'; color: ColorName<typeof colors> } {
  if (vipMark === 1) return { label: 'VIP', color: 'vipPart' };
  return isIntact === WHOLE ? { label: '正片', color: 'fullPart' } : { label: '预告', color: 'trailer' };
}

/** In minutes and seconds: "125:00". */
export function lengthOf(part: MoviePart | undefined) {
  const seconds = part?.duration;
  if (!seconds) return undefined;
  const [, , rest] = formatTime(seconds).split(':');
  return `${String(Math.floor(seconds / 60)).padStart(2, '0')}:${rest}`;
}
