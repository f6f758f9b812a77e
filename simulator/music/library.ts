// The music service behind the hosts that stream from one: what it offers, and how the user's own things change.
import { folders, sheets, singers, songs, stations, type Song } from './catalogue';
import { withSongs, type Shelf } from './shelf';

export type Sheet = (typeof sheets)[number];

/** The first group is the recommended one, by the name that hosts know it by. */
export const categoryGroups = [
  ['推荐', 'Evening Calm', 'Rainy Days', 'On the Road', 'Sunday'],
  ['Mood', 'Happy', 'Tender', 'Wild', 'Focused', 'Sleepy'],
  ['Season', 'Spring', 'Summer', 'Autumn', 'Winter'],
].map(([name = '', ...items], group) => ({
  id: group + 1,
  name,
  items: items.map((item, index) => ({ id: group * 10 + index + 11, name: item })),
}));

/** 40 in the first category, so that its last page is a short one. */
export const sheetsOf = (categoryId: unknown): Sheet[] => {
  const start = Number(categoryId) - 11;
  return start === 0 ? sheets.slice(0, 40) : sheets.slice(start * 4, start * 4 + 18);
};

export const topLists = sheets.slice(20, 32).map((sheet) => ({ ...sheet, name: sheet.name.replace('Mix', 'Chart') }));
export const recommendedSongs = songs.slice(0, 30);

export const singerList = singers.map((name, index) => ({
  id: index + 1,
  name,
  cover: sheets[index]!.cover,
  songs: songs.filter(({ singer }) => singer === name).slice(0, 65),
}));

export const albums = [...new Set(songs.map(({ album }) => album))].map((name, index) => ({
  id: index + 1,
  name,
  cover: sheets[index]!.cover,
  songs: songs.filter(({ album }) => album === name).slice(0, 20),
}));

export const stationGroups = ['Near', 'Far'].map((name, group) => ({
  id: group + 1,
  name,
  stations: stations.map((station) => ({
    id: group * 10 + station.id,
    name: group ? `${station.name} Two` : station.name,
    cover: sheets[station.id]!.cover,
    songs: songs.slice((group * 10 + station.id) * 30, (group * 10 + station.id) * 30 + 30),
  })),
}));
export const stationList = stationGroups.flatMap((group) => group.stations);

/** New songs of a region, or whatever else has a number. */
export const someSongs = (number: unknown) => songs.slice((Number(number) * 31) % 900, ((Number(number) * 31) % 900) + 25);

export const byId = <T extends { id: number }>(all: readonly T[], id: unknown) => all.find((each) => each.id === Number(id));

export const sheetSongs = (id: unknown): readonly Song[] => byId(sheets, id)?.songs ?? [];

const has = (name: string, text: unknown) => name.toLowerCase().includes(String(text).toLowerCase());
export const songsNamed = (text: unknown) => songs.filter(({ title, singer }) => has(`${title} ${singer}`, text));
export const named = <T extends { name: string }>(all: readonly T[], text: unknown) => all.filter(({ name }) => has(name, text));

/** The host's own storage, or with -1 all its songs at once: more than a hundred entries in its main folder 0, and folders three deep. */
export function storageAt(folderId: unknown): { folders: { id: number; name: string }[]; songs: readonly Song[] } {
  const id = Number(folderId);
  if (id < 0) return { folders: [], songs: songs.slice(100, 217) };
  const depth = id === 0 ? 0 : String(id).length;
  if (depth === 0) return { folders: folders.map(({ name }, index) => ({ id: index + 1, name })), songs: songs.slice(100, 217) };
  const here = folders[Number(String(id)[0]) - 1]?.songs ?? [];
  if (depth === 1) return { folders: [{ id: id * 10 + 1, name: 'Live' }], songs: here.slice(0, 10) };
  if (depth === 2) return { folders: [{ id: id * 10 + 1, name: 'Encores' }], songs: here.slice(10, 13) };
  return { folders: [], songs: here.slice(13) };
}

/** Puts a song among the favourites, or takes it away. */
export function like(shelf: Shelf, song: Song | undefined, liked: boolean) {
  if (song) shelf.liked = liked ? withSongs([song], shelf.liked) : shelf.liked.filter((each) => each !== song);
}

export type Collected = keyof Shelf['collected'];

export function collect(shelf: Shelf, kind: Collected, id: unknown, collected: boolean) {
  const others = shelf.collected[kind].filter((each) => each !== Number(id));
  shelf.collected[kind] = collected ? [Number(id), ...others] : others;
}
