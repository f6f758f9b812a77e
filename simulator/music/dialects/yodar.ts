import { text } from '../../cloud/handler';
import { sheets, songs, stations, type Song } from '../catalogue';
import {
  albums,
  byId,
  categoryGroups,
  like,
  named,
  sheetsOf,
  singerList,
  someSongs,
  songsNamed,
  stationGroups,
  stationList,
  storageAt,
  topLists,
} from '../library';
import { addList, listOf, removeList, withSongs, type Shelf } from '../shelf';
import { pageOf, usual, type Dialect, type Fields } from './dialect';

const yodarSong = ({ id, title, singer, album, duration, cover }: Song) => ({
  id,
  name: title,
  artist: singer,
  album,
  duration,
  picUrl: cover,
});

type Node = { id: string; name: string; url?: string; picUrl?: string; type?: number };
type Thing = { id: number; name: string; cover?: string; songs?: readonly Song[] };

/** A folder's id says what it is: "sheet-7" holds the songs of the seventh sheet. */
const nodes = (kind: string, all: readonly Thing[]): Node[] =>
  all.map(({ id, name, cover }) => ({ id: `${kind}-${id}`, name, url: `/.cloud/${kind}/${id}/`, picUrl: cover }));

const holders: Record<string, readonly Thing[]> = { sheet: sheets, singer: singerList, album: albums, radio: stationList };

const regions = ['Latest', 'Mainland', 'Islands'].map((name, index) => ({ id: index + 1, name }));

/** The main folder of the music service. Hosts of the other type name its folders differently. */
const serviceRoot = (isService: boolean): Node[] =>
  [
    ['collect', 'Favourites', '', '/GetCollectSongs_qq'],
    ['new', 'New songs', '/.cloud/new/', ''],
    ['top', 'Charts', '/.cloud/topList/', '/GetTopList_qq'],
    ['singers', 'Singers', '/.cloud/signer/', '/GetSinger_qq'],
    ['categories', 'Playlists', '/.cloud/songList/', '/GetDissTag_qq'],
    ['radios', 'Radio', '/.cloud/radio/', '/GetRadio_qq'],
    ['recommended', 'Recommended', '/.cloud/recommend/', '/Recommand_qq'],
    ['free', 'Audition', '/.cloud/free/', ''],
  ].flatMap(([id = '', name = '', plain, service]) => {
    const url = isService ? service : plain;
    return url ? [{ id, name, url }] : [];
  });

/** What the account has at the music service stands among the recommendations. */
const accountFolders: Node[] = [
  { id: 'liked', name: 'Liked songs', url: '/cloud/i_like/' },
  { id: 'personal', name: 'My playlists', url: '/cloud/songListSelf/' },
];

const ownNodes = ({ playLists }: Shelf): Node[] =>
  playLists.map(({ id, name, songs: [first] }) => ({ id: String(OWN + Number(id)), name, picUrl: first?.cover }));

/** What stands in a folder of the music service: further folders or songs. */
function contentOf(id: string, isService: boolean, shelf: Shelf): readonly (Node | Song)[] {
  const [kind = '', number] = id.split('-');
  const holder = holders[kind];
  if (holder) return byId(holder, number)?.songs ?? [];
  switch (kind) {
    case '0':
      return serviceRoot(isService);
    case 'liked':
    case 'collect':
      return shelf.liked;
    case 'new':
      return number ? someSongs(number) : nodes('new', regions);
    case 'top':
      return nodes('sheet', topLists);
    case 'free':
      return nodes('sheet', sheets.slice(60, 72));
    case 'recommended':
      return [...nodes('sheet', sheets.slice(3, 7)), ...accountFolders, ...nodes('sheet', sheets.slice(7, 30))];
    case 'personal':
      return ownNodes(shelf);
    case 'singers':
      return number ? nodes('singer', singerList) : nodes('singers', regions);
    case 'radios':
      return number ? nodes('radio', byId(stationGroups, number)?.stations ?? []) : nodes('radios', stationGroups);
    case 'categories':
      return categoryGroups.map((group) => ({ id: `group-${group.id}`, name: group.name, url: `/.cloud/songList/${group.name}/` }));
    case 'group':
      return nodes('category', byId(categoryGroups, number)?.items ?? []);
    case 'category':
      return nodes('sheet', sheetsOf(number));
    default:
      return listOf(shelf, Number(id) - OWN)?.songs ?? [];
  }
}

const urlOf = ({ id }: Song) => `/music/${id}.mp3`;

const isSong = (each: Node | Song): each is Song => 'title' in each;

const listed = (all: readonly (Node | Song)[], { begin, size }: Fields, id?: unknown) => ({
  id,
  total: all.length,
  nodeList: pageOf(all, Number(begin), size).map((each) => (isSong(each) ? { ...yodarSong(each), url: urlOf(each) } : each)),
});

/** The folders of the host's own storage are numbered, and 0 is the main one. */
function stored(id: unknown): (Node | Song)[] {
  const here = storageAt(id);
  return [...here.folders.map((folder) => ({ id: String(folder.id), name: folder.name, type: 1 })), ...here.songs];
}

/** A station that plays is told like a song without an end. */
const stationSongs = stations.map(({ id, name }): Song => ({
  id: 7000 + id,
  title: name,
  singer: '',
  album: '',
  duration: 86_400,
  cover: '',
  playable: true,
}));

const played = songs.slice(20, 60);

/** The favourites and the list of what was played go by these ids in a play command. */
const LIKED = 8001;
const PLAYED = 8002;

function songsOf({ albumId, source }: Fields, shelf: Shelf): readonly Song[] | undefined {
  if (Number(source) === 3) return stationSongs;
  if (Number(source) === 0) return stored(albumId).filter(isSong);
  if (Number(albumId) === LIKED) return shelf.liked;
  if (Number(albumId) === PLAYED) return played;
  const own = listOf(shelf, Number(albumId) - OWN);
  if (own) return own.songs;
  const inFolder = contentOf(text(albumId), false, shelf).filter(isSong);
  return inFolder.length > 0 ? inFolder : undefined;
}

/** The user's own lists share their ids with no sheet. */
const OWN = 900;

export const yodarHosts: Record<string, Dialect> = {
  defaultmusic2: {
    ...usual,
    song: yodarSong,
    select(command, { shelf }) {
      const byUrl = songs.find((song) => urlOf(song) === command.url);
      const song = byUrl ?? byId(songs, command.id);
      const listAtUrl = command.albumUrl === '/.like/' ? shelf.liked : [];
      const list = byUrl ? listAtUrl : songsOf(command, shelf);
      // A song that its list lacks plays alone.
      return { songId: song?.id ?? command.id, sheetId: command.albumId, songs: song && list && !list.includes(song) ? [song] : list };
    },

    operate({ option, id, name, mediaId, like: liked }, { shelf }) {
      const list = listOf(shelf, Number(id) - OWN);
      const song = byId(songs, mediaId);
      if (liked !== undefined) like(shelf, byId(songs, id), liked === 'true');
      if (option === 0) addList(shelf, name);
      if (option === 1) removeList(shelf, Number(id) - OWN);
      if (list && option === 2) list.name = String(name);
      if (list && song && option === 3) list.songs = withSongs(list.songs, [song]);
      if (list && option === 4) list.songs = list.songs.filter((each) => each !== song);
      return undefined;
    },

    answers: {
      folder(request, _queue, shelf, { values }) {
        const id = text(request.id);
        if (request.source === 0) return listed(stored(id), request);
        if (request.source === 3)
          return listed(
            id === '0' ? nodes('area', stationGroups) : stationSongs.map((song) => ({ id: String(song.id), name: song.title })),
            request,
          );
        return listed(contentOf(id, values.device_type === '1', shelf), request, id);
      },
      musiclist(request, queue, shelf) {
        if (request.name === 'like') return listed(shelf.liked, request, LIKED);
        if (request.name === 'history') return listed(played, request, PLAYED);
        if (request.name === 'all') return listed(storageAt(-1).songs, request);
        return listed(queue.songs, request, queue.id);
      },
      album_list: (request, _queue, shelf) => listed(ownNodes(shelf), request),
      album_music_list: (request, _queue, shelf) => listed(listOf(shelf, Number(request.id) - OWN)?.songs ?? [], request, request.id),
      cloud_search(request) {
        const { key, type } = request;
        if (type === 0 || type === 1) return listed(songsNamed(key), request);
        if (type === 2) return listed(nodes('singer', named(singerList, key)), request);
        if (type === 4) return listed(nodes('sheet', named(sheets, key)), request);
        return listed(nodes('album', named(albums, key)), request);
      },
    },
  },
};
