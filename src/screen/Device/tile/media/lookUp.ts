import { thirdGet } from '#/core/request/client';
import { lanRequest } from '#/core/lan/lanRequest';
import { record, text } from '#/core/request/readers';
import { ServiceApi } from '#/core/request/ServiceApi';
import { PLAYER_PORT, type Playing } from '#/device/player';
import { movieBase } from '#/platform/serviceBases';

export type NowPlaying = { name?: string; smallPoster?: string };

const readMovie = record({ data: record({ name: text, smallPoster: text }) });

/** Title and poster of what a player has named. Nothing when there is no answer. */
export async function lookUp(
  by: Exclude<Playing['by'], 'name'>,
  named: string,
  { ip, sn = '' }: { ip?: string; sn?: string },
  signal: AbortSignal,
): Promise<NowPlaying | undefined> {
  switch (by) {
    case 'movie':
      return readMovie(await thirdGet(`${movieBase}/mobile/movie/movieDetail`, { sn, movieId: named }))?.data;
    case 'clip': {
      const clip = await ServiceApi.getMoviePartDetail({ partId: named }).catch(() => undefined);
      return clip && { name: clip.name, smallPoster: clip.imageV };
    }
    case 'title': {
      const status = await lanRequest({ ip, port: PLAYER_PORT }, '/VideoPlay/getPlayStatus', { signal });
      // Without an answer over the relay the tile keeps its title. A failed direct request clears it.
      return status.ok || status.road === 'direct' ? { name: status.json.video ? named : '' } : undefined;
    }
  }
}
