import { useState } from 'react';
import { app } from '#/core/app';
import { checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { requestHost } from '#/core/music/hostRequests';
import { useHostPages } from '#/core/music/useHostAnswer';
import { firstText, type Song } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { playLocalFavSong, playSongId, select, songCommand } from '#/device/musicSelect';
import type { TextKey } from '#/locales/text';
import { hasServiceLayout, yodar } from '../library/families/yodar';
import { HostRows } from '../library/HostRows';
import { songsIn, type SongRow } from '../songRow';
import { cardsOf } from '../Yodar/home';
import { builtInList, folder, ownLists, readNodes, rootFolder, Source } from '../Yodar/nodes';
import { keepCommand, type ChoiceTab, type HostChoices } from './choice';
import { PlayableRows } from './PlayableRows';

type Id = string | number | undefined;
type Request = Parameters<typeof readNodes>[1];

type SongSource = {
  /** Undefined before a search. */
  request: (search: string) => Request | undefined;
  /** What the command to keep says of a song. */
  commandOf: (song: Song, url: string) => object;
  play: (song: Song, url: string, listId: Id) => ReturnType<typeof playSongId>;
};

const playFrom = (source: number) => (song: Song, _url: string, listId: Id) => playSongId(song.id, listId ?? '', source);
const ofService = (_song: Song, url: string) => songCommand(url, Source.service);

const songTab = (label: TextKey, { request, commandOf, play }: SongSource, searches?: true): ChoiceTab => ({
  label,
  kind: 'song',
  searches,
  List({ device: { uuid, ...device }, search, chosenId, choose }) {
    const rows = (nodes: readonly Song[], listId: Id) =>
      nodes.map((song): SongRow => ({
        ...yodar.songRow(uuid, song, { kind: 0 }),
        onPress: () => applyWrites(uuid, play(song, firstText(song, 'url'), listId)),
      }));
    async function keep({ id = '', title, song = {} }: SongRow) {
      const write = await keepCommand(uuid, commandOf(song, firstText(song, 'url')));
      if (write) choose({ id, name: title, write });
    }
    return (
      <PlayableRows
        device={{ uuid, ...device }}
        chosenId={chosenId}
        onPress={keep}
        load={async (read, page) => {
          const asked = request(search);
          return asked ? readNodes(read, asked, page, rows) : { items: [], more: false };
        }}
      />
    );
  },
});

const found = songTab(
  'single',
  {
    request: (key) => (key ? (range) => ({ funNo: 'cloud_search', key, ...range, type: 0 }) : undefined),
    commandOf(song, url) {
      const [name, album, artist, picUrl] = ['name', 'album', 'artist', 'picUrl'].map((field) => firstText(song, field));
      return { ...ofService(song, url), name, album, artist, picUrl };
    },
    play: playFrom(Source.storage),
  },
  true,
);

const liked: SongSource = {
  request: () => builtInList('like'),
  commandOf: (_song, url) => songCommand(url, Source.service, true),
  play: playFrom(Source.service),
};

const stored = songTab('combined_local_song', {
  request: () => builtInList('all', Source.storage),
  commandOf: (_song, url) => songCommand(url, Source.storage),
  play: (_song, url) => playLocalFavSong(url),
});

/** A whole list plays from its first song. `songsOf` names the request for the songs of one. */
const listTab = (label: TextKey, request: Request, songsOf: 'album_music_list' | 'folder'): ChoiceTab => ({
  label,
  kind: 'list',
  List({ device: { uuid }, chosenId, choose }) {
    const [firstSongs] = useState(() => new Map<Id, Id>());

    async function press({ id = '', title, song = {} }: SongRow) {
      const listId = idIn(song, 'id');
      if (!firstSongs.has(listId)) {
        const ask = { funNo: songsOf, id: listId, source: Source.service, begin: 0, size: 1 };
        const answer = await requestHost(uuid, ask, { loading: true }).catch(() => undefined);
        if (answer === undefined) return app.toast(app.text('operation_failed'));
        firstSongs.set(listId, idIn(songsIn(checkParseJson(answer).nodeList)[0] ?? {}, 'id'));
      }
      const first = firstSongs.get(listId);
      if (first === undefined) return app.toast(app.text('no_songs_in_playlist'));
      return choose({ id, name: title, write: select({ id: first, source: Source.service, albumId: listId })[0]! });
    }
    const rows = (nodes: readonly Song[]) => nodes.map((node) => yodar.folderRow(uuid, node, 'own'));
    return <HostRows device={{ uuid }} chosenId={chosenId} load={(read, page) => readNodes(read, request, page, rows)} onPress={press} />;
  },
});

const ownTab = listTab('combined_local_playlist', ownLists, 'album_music_list');

/** What the account has at the music service stands in the folder of recommendations, where the host has one. */
const accountFolders: { url: RegExp; tab: (id: Id) => ChoiceTab }[] = [
  {
    url: /^\/\.?cloud\/i_like\/$/,
    tab: (id) => songTab('music_my_fav', { request: () => folder(id), commandOf: ofService, play: playFrom(Source.service) }),
  },
  { url: /^\/\.?cloud\/songListSelf\/$/, tab: (id) => listTab('personal_playlist', folder(id), 'folder') },
];

function useAccountTabs(deviceId: string) {
  return useHostPages(
    deviceId,
    async (read) => {
      const recommended = cardsOf(hasServiceLayout(deviceId), rootFolder.parse(await read(rootFolder.request))).find(
        ({ isRecommand }) => isRecommand,
      );
      if (recommended?.id === undefined) return { items: [], more: false };
      const nodes = rootFolder.parse(await read(folder(recommended.id)({ begin: 0, size: 6 })));
      const items = accountFolders.flatMap(({ url, tab }) => {
        const match = nodes.find((node) => url.test(firstText(node, 'url')));
        return match ? [tab(idIn(match, 'id'))] : [];
      });
      return { items, more: false };
    },
    [],
  ).items;
}

const likedTab = songTab('local_fav', liked);
/** Hosts with the service's own layout name it differently, and list no other local songs. */
const likedAsLocal = songTab('combined_local_song', liked);

export const yodarChoices: HostChoices = {
  useTabs({ uuid }) {
    const account = useAccountTabs(uuid);
    return [found, ...(hasServiceLayout(uuid) ? [likedAsLocal] : [likedTab, stored]), ownTab, ...account];
  },
  missing: '请选择',
};
