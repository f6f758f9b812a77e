import { PlayerLocalApi } from '#/core/lan/filmPlayer';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { Playing } from '#/device/player';
import { factsOf, MovieInfoApi } from '#/screen/Films/shared/movieInfo';

export type NowPlaying = {
  name?: string;
  smallPoster?: string;
  /** A larger picture, and what else is known of a film, in one line. */
  previewPoster?: string;
  facts?: string;
};

async function movie(movieId: string, sn: string): Promise<NowPlaying | undefined> {
  const film = await MovieInfoApi.movieDetail({ sn, movieId });
  return film && { name: film.name, smallPoster: film.smallPoster, previewPoster: film.previewPoster, facts: factsOf(film) };
}

async function clip(partId: string): Promise<NowPlaying | undefined> {
  const part = await ServiceApi.getMoviePartDetail({ partId });
  return part && { name: part.name, smallPoster: part.imageV };
}

/** Several parts of a page ask for the same film at once. */
const underWay = new Map<string, Promise<NowPlaying | undefined>>();

/** Title and poster of a film or a clip that a player has named. Nothing when there is no answer. */
export function lookUp(by: Playing['by'], id: string, sn = '') {
  const key = `${by} ${sn} ${id}`;
  const asked = underWay.get(key);
  if (asked) return asked;
  const answer = (by === 'movie' ? movie(id, sn) : clip(id)).catch(() => undefined).finally(() => underWay.delete(key));
  underWay.set(key, answer);
  return answer;
}

/** Whether the player itself says that a video is loaded. Undefined when the relay gives no answer. */
export async function hasVideo(ip = '', signal: AbortSignal) {
  const status = await PlayerLocalApi.getPlayStatus(ip, { signal });
  return status.ok || status.via === 'direct' ? !!status.json.video : undefined;
}
