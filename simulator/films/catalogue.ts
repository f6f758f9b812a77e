// The films that every simulated player and film service has. All names are invented.
import { pictureAt } from '../outside/media';

export type Film = {
  id: number;
  name: string;
  kind: 'film' | 'series' | 'variety';
  year: number;
  area: string;
  genre: string;
  director: string;
  actors: string[];
  minutes: number;
  /** In tenths of a point. 0 is none. */
  score: number;
  story: string;
  poster: string;
  /** Episodes. A film has one. */
  parts: number;
  /** How many files a player has of it. */
  versions: number;
};

const first = ['The Long Coast', 'Night Train to Averley', 'Three Lanterns'];
const moods =
  'Silent Golden Last Hidden Northern Paper Distant Velvet Broken Early Secret Winter Crimson Gentle Hollow Copper Endless Pale Wild Sleeping'.split(
    ' ',
  );
const things =
  'Lighthouse Orchard Ferry Staircase Observatory Harbour Garden Letters Bridge Carnival Meadow Clockmaker Island Summer Attic Tram Violin Kitchen River Balloon Map Lodge Signal Theatre Dunes'.split(
    ' ',
  );
export const genres = ['Nature', 'Drama', 'Comedy', 'Mystery', 'Family'];
export const areas = ['Europe', 'Asia', 'America'];
const people = ['Ines Marlow', 'Otto Lind', 'Mira Sol', 'Jonas Ahorn', 'Lena Vesper', 'Tomas Reed', 'Aiko Tanabe', 'Rafa Moreno'];
const personAt = (index: number) => people[index % people.length]!;

const nameOf = (index: number) =>
  first[index] ??
  (index === 10 ? 'Low Tide' : `${moods[index % moods.length]} ${things[Math.floor(index / moods.length) % things.length]}`);

const storyOf = (name: string, index: number) =>
  `${name} follows ${personAt(index)} through one long year. ${'What begins as a quiet visit turns into a search for an old promise. '.repeat(1 + (index % 12))}`.trim();

/** A film's id is its place here, counted from 1. The first 300 are on players, the others in their clouds. */
export const films = Array.from({ length: 500 }, (_, index): Film => {
  const name = nameOf(index);
  const kind = ({ 3: 'series', 4: 'variety' } as const)[index % 5] ?? 'film';
  return {
    id: index + 1,
    name,
    kind,
    year: 2026 - (index % 12),
    area: areas[index % areas.length]!,
    genre: genres[Math.floor(index / 3) % genres.length]!,
    director: personAt(index + 3),
    actors: [0, 1, 2, 3].map((next) => personAt(index + next)),
    minutes: 80 + ((index * 7) % 65),
    score: index % 9 === 8 ? 0 : 60 + ((index * 13) % 36),
    story: storyOf(name, index),
    poster: pictureAt(`film-${index + 1}`),
    parts: kind === 'film' ? 1 : 8 + (index % 20),
    versions: index === 2 ? 3 : 1,
  };
});

export const ON_PLAYERS = 300;

export const filmWith = (id: unknown) => films[Number(id) - 1];
export const filmNamed = (name: unknown) => films.find((film) => film.name === name);

/** An episode's id is its film's, and a thousand for each episode before it. */
export const partIdOf = (film: Film, serial: number) => film.id + 1000 * (serial - 1);
export function partWith(id: unknown) {
  const film = filmWith(Number(id) % 1000);
  const serial = Math.floor(Number(id) / 1000) + 1;
  return film && serial <= film.parts ? { film, serial, name: film.parts > 1 ? `${film.name} ${serial}` : film.name } : undefined;
}
