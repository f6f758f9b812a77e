// What a film player answers about its own library, at its address on the home network.
import { films, filmWith, ON_PLAYERS, type Film } from './catalogue';

const own = films.slice(0, ON_PLAYERS);
const isBluRay = ({ id }: Film) => id % 10 === 0;

/** A file that was never matched with a title. Its id is its film's, and nine thousand. */
const FILES_FROM = 9000;
/**
 * Twelve files with the ids 9001 to 9012. The first one, for film 1, is `the.long.coast.mkv`.
 */
const files = own.slice(0, 12).map(({ id, name }) => ({ id: FILES_FROM + id, name: `${name.toLowerCase().replaceAll(' ', '.')}.mkv` }));
const uriOf = (name: string) => `/storage/films/${name}`;

/**
 * The catalogue keeps scores in tenths of a point and this answer gives points, so 85 goes out as
 * 8.5.
 */
const entryOf = (film: Film) => ({
  id: film.id,
  aggregationId: film.id,
  type: 1,
  name: film.name,
  voteAverage: film.score / 10,
  is4k: film.id % 4 === 0,
  is3d: film.id % 15 === 0,
  isBluRay: isBluRay(film),
});

/** It is no title, and apps leave it out. */
const folder = (id: number, name: string) => ({ id, aggregationId: -1, type: 6, name });

/** By the number of the category. */
const categories: Record<string, () => object[]> = {
  0: () => own.map(entryOf),
  // Slices count from 0 and ids from 1, so these are the films 6 to 17.
  1: () => own.slice(5, 17).map(entryOf),
  2: () => own.slice(1, 4).map(entryOf),
  4: () => own.filter(({ kind }) => kind === 'series').map(entryOf),
  5: () => own.filter(isBluRay).map(entryOf),
  6: () => own.filter(({ id }) => id % 4 === 0).map(entryOf),
  7: () => own.filter(({ id }) => id % 15 === 0).map(entryOf),
  8: () => own.filter(({ genre }) => genre === 'Family').map(entryOf),
  9: () => own.slice(0, 45).map(entryOf),
  10: () => own.slice(4).map(entryOf),
  // An `aggregationId` of -1 ties an entry to no title, as with folders. The id in `videoinfo` is
  // one that `fileInfo` finds.
  11: () => [...files.map(({ id, name }) => ({ id, aggregationId: -1, type: 2, name, videoinfo: { id } })), folder(8999, 'Downloads')],
  12: () => own.filter(({ kind }) => kind === 'film').map(entryOf),
};

/** `folders` stand before the titles. */
export function libraryPage(type: unknown, start: number, count: number, folders = 0) {
  // A number that isn't listed, such as 3, gives an empty page instead of an error.
  const titles = categories[String(type)]?.() ?? [];
  // Folders count in the total and in the paging: with 2 folders, a first page of 10 has room for
  // 8 titles.
  const all = [...Array.from({ length: folders }, (_, index) => folder(8000 + index, `Folder ${index + 1}`)), ...titles];
  return { total: all.length, array: all.slice(start, start + count) };
}

const named = (...names: string[]) => names.map((name) => ({ name }));

/**
 * Takes a title's own id. The id of a later file, such as 1003, is past the end of the catalogue
 * and gives an empty answer.
 */
export function titleDetail(id: unknown) {
  const film = filmWith(id);
  if (!film) return {};
  // One file for each version or episode, with ids spaced as in `partIdOf`. Film 3 has three
  // versions: 3, 1003 and 2003. Film 4 is a series of 11 episodes, and its last file is 10004.
  const count = Math.max(film.versions, film.parts);
  return {
    aggregation: {
      id: film.id,
      name: film.name,
      runTime: film.minutes,
      aggregation: { overview: film.story },
      aggregations: Array.from({ length: count }, (_, index) => ({
        aggregationId: film.id + 1000 * index,
        isBluRay: isBluRay(film) || index === 2,
        aggregation: { uri: uriOf(`${film.name}/${count > 1 ? `${index + 1} ` : ''}${film.name}.mkv`) },
      })),
    },
    genres: named(film.genre, film.area),
    directors: named(film.director),
    actors: named(...film.actors),
    vote: { weightedVote: film.score / 10 },
  };
}

/**
 * Finds the unmatched files alone. The files inside a title have their paths in `titleDetail`.
 */
export function fileInfo(id: unknown) {
  const file = files.find((each) => each.id === Number(id));
  return file ? { ...file, uri: uriOf(file.name), isBluRay: false } : {};
}
