// The music that every simulated host has. All names are invented.
import { pictureAt } from '../outside/media';

export type Song = { id: number; title: string; singer: string; album: string; duration: number; cover: string; playable: boolean };

const opening: [title: string, singer: string, album: string, duration: number][] = [
  ['Morning Light', 'The Window Seats', 'Slow Sundays', 214],
  ['Paper Boats', 'Ines Marlow', 'Low Tide', 187],
  ['Kitchen Waltz', 'Trio Ahorn', 'Rooms', 243],
  ['Rock & Roll', 'Otto Lind', 'Loud <and> Clear', 200],
  ['Night Ferry', 'Mira Sol', 'Long Crossings', 5400],
];

export const singers = opening.map(([, singer]) => singer);

const moods =
  'Amber Quiet Northern Velvet Early Silver Distant Hollow Gentle Winter Copper Hidden Open Late Pale Wild Slow Bright Salt Blue'.split(
    ' ',
  );
const things = 'Harbour Garden Lantern Orchard Staircase Meadow Letter Bridge Attic Tram Shore'.split(' ');

/** The first 220 are plain; later ones are numbered, so that none repeats. */
function nameOf(index: number) {
  const round = Math.floor(index / (moods.length * things.length));
  return `${moods[index % moods.length]} ${things[index % things.length]}${round ? ` ${round + 1}` : ''}`;
}

const coverOf = (index: number) => pictureAt(`cover-${(index % 5) + 1}`);

/** A song's id is its place here, counted from 1. Every seventh can't be played on hosts that know such songs. */
export const songs = Array.from({ length: 1000 }, (_, index): Song => {
  const [title, singer, album, duration] = opening[index] ?? [
    nameOf(index),
    singers[index % singers.length]!,
    nameOf(index % 17),
    150 + ((index * 37) % 140),
  ];
  return { id: index + 1, title, singer, album, duration, cover: coverOf(index), playable: index % 7 !== 6 };
});

/** A sheet's id is its place here, counted from 1. A player begins with the first as its queue. */
export const sheets = Array.from({ length: 120 }, (_, index) => ({
  id: index + 1,
  name: `${nameOf(index + 40)} Mix`,
  cover: coverOf(index),
  songs: index < 3 ? songs.slice(0, [45, 40, 1000][index]) : songs.slice(index, index + 12),
}));

export const folders = ['Albums', 'Concerts', 'Downloads'].map((name, index) => ({
  name,
  songs: songs.slice(index * 15, index * 15 + 15),
}));

export const stations = ['Harbour Radio', 'Valley One', 'Night Signal'].map((name, index) => ({
  id: index + 1,
  name,
  freq: 88.5 + index * 5.5,
}));

/** In the LRC layout, a line every ten seconds. */
export const lyricsOf = ({ id, duration }: Song) =>
  Array.from(
    { length: Math.floor(duration / 10) },
    (_, line) => `[${Math.floor(line / 6)}:${line % 6}0.00]Down by the ${nameOf(id + line).toLowerCase()}`,
  ).join('\n');
