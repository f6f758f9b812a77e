import { folders, sheets, songs, stations, type Song } from '../catalogue';
import { sheetSongs } from '../library';
import { pageFrom1, usual, type Choice, type Dialect } from './dialect';

const collected = songs.slice(0, 30);

/** A model without `selectsong` is sent a bare id, so each kind of thing has its own. */
const songId = (id: number) => `song${id}`;
const stationId = (id: number) => `fm${id}`;
const chartId = (id: number) => `top${id}`;

const miyueSong = ({ id, title, singer }: Song) => ({ uuid: songId(id), musicName: title, artistName: singer });
const stationSongs = (index: number) => songs.slice(index * 30 + 60, index * 30 + 90);

const chart = (id: unknown): Choice | undefined => {
  const sheet = sheets.find((each) => chartId(each.id) === id);
  return sheet && { songs: sheet.songs };
};

const from = (list: readonly Song[] | undefined, index: unknown): Choice | undefined => {
  const song = list?.[Number(index)];
  return song && { songs: list, songId: song.id };
};

/** The list that a command means, by its `action`. */
function listOfAction(action: unknown, id: unknown, name: unknown) {
  if (action === 'collectedMusic') return collected;
  if (action === 'action.play.songlist') return sheets[Number(id) - 1]?.songs;
  return action === 'classifiedLocalmusicc' ? folders.find((folder) => folder.name === name)?.songs : undefined;
}

const miyue: Dialect = {
  ...usual,
  position: ['position', 1000],

  /** `text` is the id of a song, station or chart, or an index in the queue. */
  select({ action, musicIndex, id, subscriptid, name }, { songs: queue }, text) {
    if (action === 'action.request.switchMusic') return from(queue, musicIndex);
    if (action === 'collectedRadios') return { songs: stationSongs(Number(subscriptid)) };
    if (action === 'action.play.boards') return chart(id);
    if (action) return from(listOfAction(action, id, name), musicIndex);
    const station = stations.findIndex((each) => stationId(each.id) === text);
    const song = songs.find((each) => songId(each.id) === text);
    if (station >= 0) return { songs: stationSongs(station) };
    return chart(text) ?? (song ? { songId: song.id } : from(queue, text));
  },

  operate({ flag, action, musicIndex, id, name }, { songs: queue, track }) {
    const song = action ? listOfAction(action, id, name)?.[Number(musicIndex)] : songs.find((each) => songId(each.id) === id);
    if (Number(flag) !== 1 || !song || song === queue[track]) return undefined;
    const others = (part: readonly Song[]) => part.filter((each) => each !== song);
    return [...others(queue.slice(0, track + 1)), song, ...others(queue.slice(track + 1))];
  },

  answers: {
    singlecollection: () => collected.map(miyueSong),
    songsheet: () => sheets.slice(0, 12).map(({ id, name }) => ({ uuid: String(id), musicName: name })),
    slistsong: ({ id }) => sheetSongs(id).map(miyueSong),
    radiostation: () => stations.map(({ id, name, freq }) => ({ uuid: stationId(id), musicName: name, artistName: `${freq} MHz` })),
    list: () => sheets.slice(20, 26).map(({ id, name, cover }) => ({ uuid: chartId(id), musicName: name, smallUrl: cover })),
    localsonglist: () => folders.map(({ name }) => ({ musicName: name })),
    localsong: ({ name }) => (folders.find((folder) => folder.name === name)?.songs ?? []).map(miyueSong),
    playlist: ({ pageno = 1, pageSize = 20 }, queue) =>
      pageFrom1(queue.songs, pageno, pageSize).map(({ id, title, singer, cover }) => ({ songId: String(id), title, singer, pic: cover })),
  },
};

export const miyueHosts: Record<string, Dialect> = { miyue };
