// The films of a player that the movie service knows.
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import type { FilmFace } from './FilmCard';
import type { FilmList } from './FilmWall';
import { MovieInfoApi, type MovieSummary } from './movieInfo';
import type { useText } from '#/locales/text';

type Player = Partial<DeviceRecord>;

export const serialOf = ({ properties }: Player) => properties?.sn ?? '';

/** The service counts in tenths: 80 reads "8", 78 reads "7.8". */
export const ratingText = (rating: number | undefined) => (rating ? String(rating / 10) : '');

export const movieFace = ({ name, smallPoster, rating, fileStatus }: Partial<MovieSummary>, t: ReturnType<typeof useText>): FilmFace => ({
  title: name,
  picture: smallPoster,
  score: ratingText(rating),
  tag: t(fileStatus === 2 ? 'local' : fileStatus === 0 ? 'cloud' : 'download'),
});

export const openMovie = ({ uuid: deviceId = '' }: Player, id: string | number) => goTo('VideoDetail', { deviceId, movieId: String(id) });

type Load = (page: { sn: string; offset: number; pageSize: number }) => Promise<{ items: MovieSummary[]; total: number }>;

/** Without a total the list goes on until a page isn't full. */
const movieList = (player: Player, query: readonly unknown[], ask: Load): FilmList<MovieSummary> => ({
  query: [serialOf(player), ...query],
  rows: 10,
  async load({ offset, size }) {
    const { items, total } = await ask({ sn: serialOf(player), offset, pageSize: size });
    return { items, more: items.length > 0 && (total ? offset + items.length < total : items.length >= size) };
  },
  idOf: ({ id }) => String(id),
  face: movieFace,
  open: ({ id }) => openMovie(player, id),
});

export const channelList = (player: Player, range: number, chanId: string) =>
  movieList(player, [range, chanId], (page) => MovieInfoApi.chanMovieList({ ...page, range, chanId }));

export const searchList = (player: Player, range: number, search: string, cond: string) =>
  movieList(player, [range, search, cond], (page) => MovieInfoApi.movieList({ ...page, range, search, cond }));
