// The play queue of each kind of host: how a page is read, and what a tap on an entry does.
import { app } from '#/core/app';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import { localSonos } from '#/core/lan/sonosDiscovery';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { sourceOf } from '#/device/music';
import { firstText, getSinger, withAlbum } from '#/device/musicInfo';
import type { MusicKind } from '#/device/musicKinds';
import { isForbidden, isSmatekPlayable, playSmatekSong, playSongId } from '#/device/musicSelect';
import { playBackNewSong } from '../playBackNewSong';
import { simpleQueues } from '../Simple/queues';
import { songsIn, type SongRow } from '../songRow';

/** With `remove` it has a button that takes it out of the queue. */
export type QueueRow = SongRow & { remove?: () => Promise<boolean> };

export type Queue = {
  /** `page` counts from 0. */
  load: (deviceId: string, read: ReadHost, page: number) => Promise<{ items: QueueRow[]; more: boolean }>;
  /** The values of `source` that have a queue. All unless given. */
  sources?: readonly number[];
  /** The host is told only an entry's place. So the rows of another queue must not be there to be tapped. */
  byPlace?: true;
  /** It can be read only on the home network. */
  local?: true;
  /** Opening it switches the host on. */
  wakes?: true;
  closesOnTap?: true;
  endNote?: true;
  /** It covers most of the screen. */
  tall?: true;
  /** The host answers by the older path. */
  old?: true;
};

export const queues: Record<NonNullable<MusicKind['queue']>, Queue> = {
  ...simpleQueues,
  sonos: {
    byPlace: true,
    local: true,
    closesOnTap: true,
    async load(deviceId) {
      const player = await localSonos(deviceId);
      const queue = await player?.browse('queue', 0, 100);
      if (!player || !queue) throw new Error('The player did not answer.');
      const items = queue.list.map(({ musicName = '', artistName }, index) => ({
        title: musicName,
        subtitle: artistName || app.text('unknown'),
        onPress: async () => (await player.seekQueue(index + 1)) || app.toast(app.text('combined_playfailed')),
      }));
      return { items, more: false };
    },
  },

  smatek: {
    wakes: true,
    endNote: true,
    async load(deviceId, read, page) {
      const pageSize = 50;
      const items = songsIn(await read({ funNo: 'getPlayList', page, pageSize })).map((song, index) => ({
        id: firstText(song, 'songId'),
        title: firstText(song, 'songName'),
        subtitle: withAlbum(firstText(song, 'singerName'), firstText(song, 'albumName'), ' · '),
        dimmed: !isSmatekPlayable(song),
        onPress: () =>
          isSmatekPlayable(song)
            ? applyWrites(deviceId, playSmatekSong(song, page * pageSize + index))
            : app.toast(firstText(song, 'unplayableMsg') || app.text('combined_play_failed')),
      }));
      return { items, more: items.length >= pageSize };
    },
  },

  yodar: {
    sources: [0, 5],
    wakes: true,
    closesOnTap: true,
    async load(deviceId, read, page) {
      const values = getDeviceFunValMap(deviceId);
      const size = 10;
      const { source } = values;
      const answer = checkParseJson(await read({ funNo: 'musiclist', name: 'play', begin: page * size, size, source }));
      const items = songsIn(answer.nodeList).map((song) => {
        const album = firstText(song, 'album');
        return {
          id: firstText(song, 'id'),
          title: firstText(song, 'name'),
          subtitle: (sourceOf(values) === 0 ? album : withAlbum(firstText(song, 'artist'), album)) || app.text('unknown'),
          onPress: () => applyWrites(deviceId, playSongId(song.id, answer.id ?? '', source)),
        };
      });
      return { items, more: checkParseInt(answer.total) >= (page + 1) * size };
    },
  },

  backAudioNew: {
    sources: [0, 1, 2, 5],
    wakes: true,
    async load(deviceId, read, page) {
      const pageNum = page + 1;
      const pageSize = 20;
      const answer = checkParseJson(await read({ type: 'Current', pageNum, pageSize }));
      const songs = songsIn(answer.mediaList);
      const items = songs
        .filter((song) => !isForbidden(song))
        .map((song) => ({
          id: firstText(song, 'songId'),
          title: firstText(song, 'songName'),
          subtitle: withAlbum(getSinger(song.singer), firstText(song, 'albumName'), ' · '),
          onPress: () => playBackNewSong(deviceId, song),
        }));
      // A host that doesn't tell how many there are is asked until a page is empty.
      return { items, more: songs.length > 0 && checkParseInt(answer.total, Infinity) > pageNum * pageSize };
    },
  },
};
