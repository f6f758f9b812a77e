import type { FunValues } from '#/service/records';
import { membersOf, type State } from '../../device/behaviour';
import { songOf } from '../player';
import { shelfOf } from '../shelf';

/** How a host tells whether its song is a favourite: by a function of its own, or with the song. Empty if it has told that already. */
export function marksOf(device: State, { inner, values }: Pick<State, 'inner' | 'values'> = device): FunValues {
  const isLiked = shelfOf(device).liked.includes(songOf(device, inner));
  const { playfav, playinfo } = values;
  if (['backaudio_new', 'defaultmusic2'].includes(device.pageType)) return playfav === String(isLiked) ? {} : { playfav: String(isLiked) };
  if (!['pad_86', 'zxf_music'].includes(device.pageType)) return {};
  const song = membersOf(playinfo);
  return song.hot === Number(isLiked) ? {} : { playinfo: JSON.stringify({ ...song, hot: Number(isLiked) }) };
}
