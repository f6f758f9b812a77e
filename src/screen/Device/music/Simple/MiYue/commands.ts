// What a MiYue host is told. It names a song by its place in a list, or by its id if it lacks the function `selectsong`.
import type { Write } from '#/core/home/control';
import { checkHasFun } from '#/device/funs';
import type { MusicHost } from '#/device/musicKinds';

/** The list that an entry stands in. `parent` is the id of a sheet, or the name of a folder. */
export type MiyuePlace = { list: 'songs' | 'sheet' | 'radio' | 'chart' | 'folder' | 'queue'; index: number; parent?: string | number };

function action({ list, index, parent }: MiyuePlace, id: string | number) {
  switch (list) {
    case 'songs':
      return { action: 'collectedMusic', musicIndex: index };
    case 'sheet':
      return { action: 'action.play.songlist', musicIndex: index, id: parent };
    case 'radio':
      return { action: 'collectedRadios', subscriptid: index };
    case 'chart':
      return { action: 'action.play.boards', id };
    case 'folder':
      return { action: 'classifiedLocalmusicc', musicIndex: index, name: parent };
    case 'queue':
      return { action: 'action.request.switchMusic', musicIndex: index };
  }
}

const takesPlaces = (device: MusicHost) => checkHasFun(device, 'selectsong');

export function playMusic(device: MusicHost, id: string, place: MiyuePlace): Write[] {
  if (takesPlaces(device)) return [{ funNo: 'selectsong', value: JSON.stringify(action(place, id)) }];
  return [{ funNo: 'musicselect', value: place.list === 'queue' ? String(place.index) : id }];
}

/** Puts a song after the one that plays. */
export const addToNext = (device: MusicHost, id: string | number, place: MiyuePlace): Write[] => [
  { funNo: 'musiclistop', value: JSON.stringify({ flag: 1, ...(takesPlaces(device) ? action(place, id) : { id }) }) },
];
