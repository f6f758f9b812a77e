import type { State } from '../device/behaviour';
import { stateOf } from '../state';
import { sheets, songs, type Song } from './catalogue';

export type PlayList = { id: string; name: string; songs: Song[] };

export type Shelf = {
  /** The lists that the user has made on the host. */
  playLists: PlayList[];
  /** What it plays once that is no longer a sheet of the catalogue. */
  queue: Song[];
  /** For the ids of new lists. */
  lastId: number;
  /** The favourite songs of the account at the music service, newest first. */
  liked: Song[];
  /** What it has marked besides, by id. */
  collected: Record<'sheets' | 'singers' | 'stations', number[]>;
};

/** What a host keeps by itself. */
export const shelfOf = stateOf((_device: State): Shelf => ({
  playLists: ['Sunday breakfast', 'Long drives', 'Party'].map((name, index) => ({
    id: String(index + 1),
    name,
    songs: sheets[index + 3]!.songs.slice(),
  })),
  queue: [],
  lastId: 3,
  liked: songs.slice(0, 45),
  collected: { sheets: [5, 6], singers: [2], stations: [1] },
}));

export const listOf = (shelf: Shelf, id: unknown) => shelf.playLists.find((each) => each.id === String(id));

export const addList = (shelf: Shelf, name: unknown) =>
  void shelf.playLists.push({ id: String((shelf.lastId += 1)), name: String(name), songs: [] });

export const removeList = (shelf: Shelf, id: unknown) => void (shelf.playLists = shelf.playLists.filter((each) => each.id !== String(id)));

/** A song that is already there stays in its place. */
export const withSongs = (songs: readonly Song[], added: readonly Song[]) => [...songs, ...added.filter((song) => !songs.includes(song))];
