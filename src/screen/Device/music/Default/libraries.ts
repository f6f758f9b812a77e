// The two lists on the page of a Sonos player and of an SBK host.
import { app } from '#/core/app';
import { sleep } from '#/core/format/check';
import { globalData, netInfo } from '#/core/globals';
import { applyWrites } from '#/core/home/control';
import { checkSonosLocalWithSwitch, localSonos } from '#/core/lan/sonosDiscovery';
import type { LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { MusicKind } from '#/device/musicKinds';
import { select } from '#/device/musicSelect';
import type { TextKey } from '#/locales/text';
import { MusicType } from '#/service/music';
import type { SonosEntry } from '#/service/sonos';
import type { SongRow } from '../songRow';

/** `pageNo` counts from 1. */
export type LibraryList = {
  label: TextKey;
  load: (deviceId: string, pageNo: number, options: LoadOptions) => Promise<{ items: SongRow[]; more: boolean }>;
};

type Library = {
  lists: [LibraryList, LibraryList];
  /** Awaited before the first page. */
  ready?: (deviceId: string) => Promise<void>;
  /** A toast tells when the list is scrolled past its end. */
  endToast?: true;
};

const rowOf = ({ musicName = '', artistName = '' }: SonosEntry, onPress: () => unknown) => ({
  title: musicName,
  subtitle: artistName,
  onPress,
});

function channelList(label: TextKey, musicType: number, command: (id: string) => object): LibraryList {
  const pageSize = 20;
  return {
    label,
    async load(deviceId, pageNo, options) {
      const page = await ServiceApi.getChannelMusicList({ deviceId, musicType, pageNo, pageSize }, options);
      const play = (id?: string) => (id ? applyWrites(deviceId, select(command(id), true)) : app.toast(app.text('no_song_to_play_tip')));
      const items = page.list.map((entry) => ({
        ...rowOf(entry, () => play(entry.uuid)),
        ...(entry.uuid && { id: entry.uuid, command: command(entry.uuid) }),
      }));
      return { items, more: items.length > 0 && pageNo * pageSize < (page.total ?? 0) };
    },
  };
}

const silent = { silent: true };

const sonosOperations = {
  favourites: {
    read: 'getSonosFavList',
    wanted: 'getNeedUpdateFavList',
    upload: 'updateFavLocalMap',
    play: (deviceId: string, favId: string, oriId: string, options?: object) =>
      ServiceApi.playSonosFav({ deviceId, favId, oriId }, options),
  },
  playLists: {
    read: 'getSonosPlayList',
    wanted: 'getNeedUpdatePlayList',
    upload: 'updatePlayListLocalMap',
    play: (deviceId: string, id: string, oriId: string, options?: object) => ServiceApi.playPlayList({ deviceId, id, oriId }, options),
  },
} as const;

function sonosList(label: TextKey, name: keyof typeof sonosOperations): LibraryList {
  const operations = sonosOperations[name];
  const pageSize = 50;
  const playerOf = async (deviceId: string) => (checkSonosLocalWithSwitch(deviceId) ? localSonos(deviceId) : undefined);

  /** Only the player knows how its entries are played. The service gets those that it lacks. */
  async function shareWithService(deviceId: string, entries: SonosEntry[]) {
    const wanted = await ServiceApi[operations.wanted]({ deviceId }, silent);
    if (wanted.length === 0) return;
    const pairs = entries.flatMap(({ oriId = '', sonosUri, sonosMetaData }) =>
      wanted.includes(oriId) ? [[oriId, [sonosUri, sonosMetaData]] as const] : [],
    );
    await ServiceApi[operations.upload]({ deviceId, body: Object.fromEntries(pairs) }, silent);
  }

  async function play(deviceId: string, { uuid = '', oriId = '', sonosUri, sonosMetaData }: SonosEntry) {
    const player = await playerOf(deviceId);
    if (!player || !sonosUri) return operations.play(deviceId, uuid, oriId).catch(() => {});
    if (await player.playEntry(sonosUri, sonosMetaData)) return undefined;
    // The queue may be empty by now, so the cloud gets its chance.
    return operations.play(deviceId, uuid, oriId, silent).catch(() => app.toast(app.text('combined_play_failed')));
  }

  return {
    label,
    async load(deviceId, pageNo, options) {
      const browsed = await (await playerOf(deviceId))?.browse(name, (pageNo - 1) * pageSize, pageSize);
      if (browsed?.list.length) shareWithService(deviceId, browsed.list).catch(() => {});
      const page = browsed ?? (await ServiceApi[operations.read]({ deviceId, pageNo, pageSize }, options));
      const items = page.list.map((entry) => rowOf(entry, () => play(deviceId, entry)));
      return { items, more: (page.total ?? 0) >= pageNo * pageSize };
    },
  };
}

/** Gives the search for the player a little time. */
async function waitForPlayer(deviceId: string) {
  if (netInfo.type !== 'wifi' || !globalData.supportSonosLocal) return;
  for (let checks = 0; checks < 11 && !checkSonosLocalWithSwitch(deviceId); checks++) await sleep(300);
}

export const libraries: Record<NonNullable<MusicKind['library']>, Library> = {
  sonos: { lists: [sonosList('collect_playlist', 'favourites'), sonosList('combined_play_list', 'playLists')], ready: waitForPlayer },
  channel: {
    lists: [
      channelList('collect_playlist', MusicType.favoriteList, (listId) => ({ type: 'songList', listId })),
      channelList('combined_local_song', MusicType.local, (songId) => ({ type: 'local', include: 'all', songId })),
    ],
    endToast: true,
  },
};
