import { stateOf } from '../state';
import type { Device } from '../world';
import { sheets } from './catalogue';

const entries = (count: number, scheme: string, nameOf: (name: string) => string) =>
  sheets.slice(0, count).map(({ id, name, songs }) => ({
    oriId: String(id),
    musicName: nameOf(name),
    artistName: `${songs.length} songs`,
    uri: `${scheme}:sheet?id=${id}&flags=8`,
  }));

/** An entry's `oriId` is the id of the sheet that it plays. */
export const sonosLists = {
  favourites: entries(120, 'x-favourite', (name) => name),
  playLists: entries(8, 'x-saved', (name) => name.replace('Mix', 'List')),
};

/** The entries whose playing data a phone has given the service. */
export const sharedEntriesOf = stateOf((_device: Device) => ({ favourites: new Set<string>(), playLists: new Set<string>() }));
