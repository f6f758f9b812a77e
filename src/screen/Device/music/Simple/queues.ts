// The play queues of the hosts in this folder.
import { app } from '#/core/app';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { deviceListCache } from '#/core/home/devices';
import { sendLargeCommand } from '#/core/music/hostRequests';
import { firstText, getSinger, type Song } from '#/device/musicInfo';
import { select } from '#/device/musicSelect';
import { toastFailure } from '../library/change';
import type { Queue } from '../queue/queues';
import { songsIn } from '../songRow';
import { entriesIn, formatSongList, HopeConfig } from './Hope/HopeConfig';
import { playMusic } from './MiYue/commands';

const PAGE_SIZE = 20;

/** How an older BackAudio host is told to play an entry, by where the queue comes from. */
const backAudioTypes: Partial<Record<string, string>> = {
  cloudMusic: 'cloudSong',
  localMusic: 'local',
  cloudNews: 'cloudNews',
  cloudStoryTelling: 'cloudStory',
};

const orUnknown = (words: string) => words || app.text('unknown');

export const simpleQueues = {
  hope: {
    tall: true,
    async load(deviceId, read, page) {
      const answer = await read(HopeConfig.getPlayList(page + 1, PAGE_SIZE));
      const items = formatSongList(answer).map(({ id, name, artist }) => ({
        id: String(id),
        title: orUnknown(name),
        subtitle: orUnknown(artist),
        onPress: () => applyWrites(deviceId, select(HopeConfig.playMusic(id))),
      }));
      return { items, more: entriesIn(answer) >= PAGE_SIZE };
    },
  },

  miyue: {
    byPlace: true,
    tall: true,
    async load(deviceId, read, page) {
      const songs = songsIn(await read({ type: 'playlist', pageno: page + 1, pageSize: PAGE_SIZE }));
      const items = songs.map((song, index) => {
        const id = firstText(song, 'songId');
        const place = { list: 'queue', index: page * PAGE_SIZE + index } as const;
        return {
          id,
          title: orUnknown(firstText(song, 'title')),
          subtitle: orUnknown(firstText(song, 'singer')),
          onPress: () => applyWrites(deviceId, playMusic(deviceListCache.get(deviceId) ?? {}, id, place)),
        };
      });
      return { items, more: items.length >= PAGE_SIZE };
    },
  },

  backAudio: {
    tall: true,
    old: true,
    closesOnTap: true,
    async load(deviceId, read, page) {
      const answer = checkParseJson(await read({ type: 'current', pageNum: page + 1, pageSize: PAGE_SIZE }));
      const type = backAudioTypes[firstText(answer, 'mediaSrc')];
      const items = songsIn(answer.mediaList).map((media: Song) => ({
        id: firstText(media, 'songId', 'id'),
        title: firstText(media, 'songName', 'sectionName', 'title'),
        subtitle: getSinger(media.singer) || firstText(media, 'anchorName', 'categoryName'),
        onPress: async () => type && toastFailure(sendLargeCommand(deviceId, 'musicselect', { type, media }), 'combined_play_failed'),
        remove: () => toastFailure(sendLargeCommand(deviceId, 'musiclistop', { type: 'delCurrentSingle', media })),
      }));
      return { items, more: (page + 1) * PAGE_SIZE < checkParseInt(answer.total) };
    },
  },
} satisfies Record<string, Queue>;
