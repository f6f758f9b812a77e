import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { ReadHost } from '#/core/music/useHostAsk';
import { isForbidden } from '#/device/musicSelect';
import { backAudio, type BackList } from '../library/families/backAudio';
import type { SongsFrom } from '../library/family';
import { songsIn } from '../songRow';

export const PAGE_SIZE = 20;

type Answer = { /** The field with the songs. */ songs: string; /** And that with their number, for a list in pages. */ total?: string };

/** A page of songs without those that the account may not play. */
export async function readSongs(
  deviceId: string,
  read: ReadHost,
  request: object,
  { songs, total }: Answer,
  from: SongsFrom<BackList>,
  page: number,
) {
  const answer = checkParseJson(await read(request));
  const all = songsIn(answer[songs]);
  return {
    items: all.filter((song) => !isForbidden(song)).map((song) => backAudio.songRow(deviceId, song, from)),
    more: all.length > 0 && !!total && checkParseInt(answer[total]) > page * PAGE_SIZE,
  };
}
