// The service of others that knows the films of players, and keeps favourites, records and downloads for each serial number. The log has its
// requests as `movies`.
import type { FastifyInstance } from 'fastify';
import { fieldsIn } from '../fields';
import type { Simulation } from '../simulation';
import { stateOf } from '../state';
import { now, type World } from '../world';
import { areas, films, filmWith, genres, ON_PLAYERS, type Film } from './catalogue';
import { posterOf } from './poster';

/** `done` is a share. `state`: -1 failed, 0 paused, 1 under way, 2 waiting. */
type Download = { film: Film; done: number; state: -1 | 0 | 1 | 2 };
/**
 * What is kept for one serial number. It changes when a request comes in, not by a timer, so `at`
 * tells how much time the next request has to make up for.
 */
type Library = {
  /** When it was last looked at. */
  at: number;
  favourites: Set<number>;
  /** By film, the second at which it was stopped. */
  watched: Map<number, number>;
  /**
   * At most one of them is under way. Whatever starts or resumes a download has to keep this, or
   * several would progress at once.
   */
  downloads: Download[];
  /**
   * `at` is text in UTC, to the minute.
   */
  finished: { film: Film; at: string }[];
};

/** How long a download takes. */
const DOWNLOAD_MS = 60_000;
/**
 * Reported for every download, whatever its film.
 */
const SIZE = 4_831_838_208;
/** The service refuses to fetch this one. */
export const REFUSED_DOWNLOAD = 500;

/**
 * The id must be in the catalogue, 1 to 500, as the film is taken without a check.
 */
const downloading = (id: number, state: Download['state'], done: number): Download => ({ film: filmWith(id)!, state, done });

/**
 * A new library shows each state of a download once. Films to download have ids above 300, because
 * `placeOf` counts lower ones as already on the player.
 */
const makeLibrary = (at: number): Library => ({
  at,
  favourites: new Set([1, 5, 8]),
  watched: new Map([
    [2, 754],
    [1, 3725],
    [9, 65],
  ]),
  downloads: [downloading(301, 1, 0.1), downloading(302, 0, 0.25), downloading(303, 2, 0), downloading(304, -1, 0.4)],
  finished: [{ film: filmWith(305)!, at: '2026-01-04 20:15' }],
});

/**
 * One map for each world, by serial number, so simulated worlds don't share favourites or
 * downloads.
 */
const librariesOf = stateOf((_world: World) => new Map<string, Library>());

/** The library of a player, with its downloads as they stand now. The next waiting one begins when one has finished. */
function libraryOf(world: World, sn: string) {
  const libraries = librariesOf(world);
  const time = now(world);
  const library = libraries.get(sn) ?? makeLibrary(time);
  libraries.set(sn, library);
  // Adds the time since the last look to the running download. Film 301 begins at 0.1; a look 30
  // seconds later makes it 0.1 + 30000 / 60000 = 0.6, and after 54 seconds it is complete.
  for (const task of library.downloads) if (task.state === 1) task.done = Math.min(1, task.done + (time - library.at) / DOWNLOAD_MS);
  // Must come after the step above, which needs the old time. Without it the same stretch would be
  // added again at the next look.
  library.at = time;
  const done = library.downloads.filter((task) => task.done >= 1);
  // The time noted is that of the look which found the download complete, not the moment when it
  // reached its end.
  library.finished.push(...done.map(({ film }) => ({ film, at: new Date(time).toISOString().slice(0, 16).replace('T', ' ') })));
  library.downloads = library.downloads.filter((task) => task.done < 1);
  // Also true after the running one was paused or deleted, so the next request moves the queue on.
  // The new one starts from this moment: time left over from the one before isn't credited, and a
  // long silence finishes one download at most.
  if (!library.downloads.some(({ state }) => state === 1)) {
    const next = library.downloads.find(({ state }) => state === 2);
    if (next) next.state = 1;
  }
  return library;
}

/**
 * Requests name films by this text. It is the id in hexadecimal, filled up to six digits: 301 is
 * `f00012d`.
 */
const hashOf = ({ id }: Film) => `f${id.toString(16).padStart(6, '0')}`;
const filmOf = (hash: unknown) => films.find((film) => hashOf(film) === hash);

/**
 * 2 is on the player, 1 is among the downloads and 0 is in the cloud alone. A failed or paused
 * download is still 1, until it is deleted.
 */
const placeOf = ({ downloads, finished }: Library, { id }: Film) => {
  if (id <= ON_PLAYERS || finished.some(({ film }) => film.id === id)) return 2;
  return downloads.some(({ film }) => film.id === id) ? 1 : 0;
};

/**
 * The rating stays in tenths here, unlike the points that the player's own library gives.
 */
const summary = (library: Library, film: Film) => ({
  id: film.id,
  name: film.name,
  smallPoster: film.poster,
  rating: film.score,
  fileStatus: placeOf(library, film),
});

/** In the range 0 films of the players and of the cloud, in 1 only those of the cloud, in 2 only those of the players. */
const inRange = (range: unknown, library: Library) =>
  films.filter((film) => range === '0' || (range === '2') === (placeOf(library, film) === 2));

/**
 * The films of a channel are fixed. One that has been downloaded stays in its cloud channel, and
 * only its `fileStatus` changes.
 */
const channels = [
  { id: 'nature', name: 'Nature', range: '2', films: films.slice(0, 30) },
  { id: 'classics', name: 'Classics', range: '2', films: films.slice(30, 75) },
  { id: 'home', name: 'Film nights', range: '2', films: films.slice(75, ON_PLAYERS) },
  { id: 'new', name: 'New this month', range: '1', films: films.slice(ON_PLAYERS, ON_PLAYERS + 45) },
  { id: 'world', name: 'Around the world', range: '1', films: films.slice(ON_PLAYERS + 45) },
];

/**
 * Newest first, and as text, since a condition's value comes in as text.
 */
const years = [...new Set(films.map(({ year }) => String(year)))].sort().reverse();
/**
 * The type is the place of the list, from 1: genre, year, area. `fits` relies on the same numbers.
 */
const conditions = [genres, years, areas].flatMap((values, index) => values.map((name) => ({ type: index + 1, value: name, name })));

/** Each part of `cond` is a type and a value. */
const fits = (film: Film, cond: string) =>
  cond.split(',').every((pair) => {
    // `1|Drama,2|2024` asks for dramas of 2024, as all pairs must hold. A pair without a value
    // sets no condition, so an empty `cond` lets every film through. A value under an unknown type
    // matches nothing.
    const [type, value] = pair.split('|');
    return !value || value === { 1: film.genre, 2: String(film.year), 3: film.area }[type ?? ''];
  });

/**
 * Offset and size come as text. If both are missing, they become NaN, which `slice` takes as 0:
 * the page is empty and the total is still right.
 */
const pageOf = <T>(all: readonly T[], { offset, pageSize }: Fields) => ({
  total: all.length,
  dataList: all.slice(Number(offset), Number(offset) + Number(pageSize)),
});

type Fields = Record<string, string>;
/**
 * Gets the library after `libraryOf` has brought it up to date, and may change it in place.
 */
type Operation = (fields: Fields, library: Library) => object;

const done = (worked: boolean) => ({ message: worked ? 'success' : 'refused' });

/**
 * Makes the operations for resuming (1) and pausing (0). A failed download refuses both; it has to
 * be deleted and added again.
 */
const setDownload =
  (state: 0 | 1): Operation =>
  ({ hash }, { downloads }) => {
    const task = downloads.find(({ film }) => hashOf(film) === hash);
    if (!task || task.state < 0) return done(false);
    // Resuming while another one runs puts the download in the queue as 2. The task itself is left
    // out of the check, so resuming the running one leaves it running.
    task.state = state === 1 && downloads.some((other) => other !== task && other.state === 1) ? 2 : state;
    return done(true);
  };

const row = ({ id, name, poster }: Film) => ({ id, name, smallPoster: poster });

/**
 * The keys are the last part of the address, so renaming one changes what clients have to call.
 */
const operations: Record<string, Operation> = {
  chanList: ({ range }, library) => ({
    dataList: channels
      .filter((channel) => channel.range === range)
      .map(({ id, name, films: all }) => ({ id, name, chanMovieList: all.slice(0, 12).map((film) => summary(library, film)) })),
  }),
  // An unknown channel gives an empty page with a total of 0.
  chanMovieList: (fields, library) =>
    pageOf(channels.find(({ id }) => id === fields.chanId)?.films.map((film) => summary(library, film)) ?? [], fields),
  /** A search doesn't tell how many it found. */
  movieList(fields, library) {
    // Case doesn't matter in the search, and a missing text matches every name.
    const found = inRange(fields.range, library).filter(
      (film) => film.name.toLowerCase().includes((fields.search ?? '').toLowerCase()) && fits(film, fields.cond ?? ''),
    );
    return { dataList: pageOf(found, fields).dataList.map((film) => summary(library, film)) };
  },
  condList: () => ({ dataList: conditions }),
  // For an unknown film `data` is undefined, and JSON leaves it out.
  movieDetail({ movieId }, library) {
    const film = filmWith(movieId);
    return {
      data: film && {
        ...summary(library, film),
        hash: hashOf(film),
        favStatus: Number(library.favourites.has(film.id)),
        playPosition: library.watched.get(film.id) ?? 0,
        times: String(film.year),
        area: film.area,
        category: `${film.genre},${film.kind}`,
        timeLong: film.minutes,
        movieDesc: film.story,
        previewPoster: film.poster,
        relMovieList: films
          .filter(({ genre, id }) => genre === film.genre && id !== film.id)
          .slice(0, 8)
          .map((each) => summary(library, each)),
      },
    };
  },
  // Any status but 1 removes the film. Removing one that is no favourite succeeds too; only an
  // unknown film is refused.
  favMovie({ movieId, status }, { favourites }) {
    const film = filmWith(movieId);
    if (film && status === '1') favourites.add(film.id);
    else if (film) favourites.delete(film.id);
    return done(!!film);
  },
  favMovieList: (_, { favourites }) => ({
    dataList: [...favourites].map((id) => ({ ...row(filmWith(id)!), rating: filmWith(id)!.score })),
  }),
  ewatchPlayList: (_, { watched }) => ({
    dataList: [...watched].map(([id, playPosition]) => ({
      ...row(filmWith(id)!),
      hash: hashOf(filmWith(id)!),
      playPosition,
      updateTime: '2026-01-05 21:40',
    })),
  }),
  // No film has the id 0, so an unknown hash deletes nothing and is refused.
  deleteEwatchFile: ({ hash }, { watched }) => done(watched.delete(filmOf(hash)?.id ?? 0)),
  // Progress is told in thousandths, so 0.25 is 250. Rounding down keeps an unfinished download
  // below 1000.
  ewatchDownList: (_, { downloads }) => ({
    dataList: downloads.map(({ film, state, done: share }) => ({
      ...row(film),
      hash: hashOf(film),
      speed: state === 1 ? 8_214 : 0,
      fileSize: SIZE,
      progress: Math.floor(share * 1000),
      state,
    })),
  }),
  downFinishList: (_, { finished }) => ({
    dataList: finished.map(({ film, at }) => ({ ...row(film), fileSize: SIZE, updateTime: at })),
  }),
  addEwatchDown({ hash }, library) {
    const film = filmOf(hash);
    // Only a film that is in the cloud alone can be added, so the same one is never in the list
    // twice.
    if (!film || film.id === REFUSED_DOWNLOAD || placeOf(library, film) !== 0) return done(false);
    const busy = library.downloads.some(({ state }) => state === 1);
    library.downloads.push({ film, done: 0, state: busy ? 2 : 1 });
    return done(true);
  },
  ewatchDownInfo({ hash }, { downloads, finished }) {
    const task = downloads.find(({ film }) => hashOf(film) === hash);
    const film = task?.film ?? finished.find((each) => hashOf(each.film) === hash)?.film;
    // 3 is told for a finished download, which has left the list and has no state of its own.
    return { data: film && { id: film.id, hash, state: task?.state ?? 3 } };
  },
  resumeDown: setDownload(1),
  pauseDown: setDownload(0),
  deleteEwatchDown({ hash }, library) {
    // Finished downloads stay. The list is replaced, not changed, so it has to be set on the
    // library itself.
    const left = library.downloads.filter(({ film }) => hashOf(film) !== hash);
    const worked = left.length < library.downloads.length;
    library.downloads = left;
    return done(worked);
  },
};

export function serveMovies(app: FastifyInstance, { world, operator }: Simulation) {
  app.get<{ Params: { file: string } }>('/outside/pictures/film-:file', ({ params: { file } }, reply) => {
    // `parseInt` stops at the first character that is no digit, so an ending such as `.svg` does
    // no harm.
    const poster = posterOf(parseInt(file, 10));
    return poster ? reply.type('image/svg+xml').send(poster) : reply.callNotFound();
  });

  app.get<{ Params: { name: string } }>('/outside/movies/mobile/movie/:name', ({ params: { name }, query }, reply) => {
    // Looks at own keys alone. Otherwise a name like `toString` would find a function that every
    // object inherits.
    const operation = Object.hasOwn(operations, name) ? operations[name] : undefined;
    if (!operation) return reply.callNotFound();
    const fields = Object.fromEntries(Object.entries(fieldsIn(query)).map(([key, value]) => [key, String(value)]));
    operator.log.add('movies', { operation: name, ...fields });
    // Requests without `sn` share one library.
    return operation(fields, libraryOf(world, fields.sn ?? ''));
  });
}
