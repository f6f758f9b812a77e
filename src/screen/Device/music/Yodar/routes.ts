import type { Rows } from '#/navigation/row';

/** A folder of the host's library. */
type Folder = { deviceId: string; id?: string | number; title?: string };

type Params = {
  Search: { deviceId: string };
  SongPage: Folder & {
    /** See `YodarList`. */
    type?: number;
    picUrl?: string;
    /** `picUrl` is the number of a picture of the app. */
    picFlag?: boolean | 0 | 1;
  };
  YodarMusicDetail: { deviceId: string };
  FmDetail: { deviceId: string };
  MineMusic: { deviceId: string };
  CategorySheet: Folder;
  FmPage: { deviceId: string };
  NewSong: Folder;
  /** `type` 1: radio programmes, not singers. */
  Singer: Folder & { type?: number };
  SheetPage: Folder & { /** The first sheets get pictures of the app. */ isRecommand?: boolean };
  LocalSong: { deviceId: string };
  NetworkFm: { deviceId: string };
};

export const routes: Rows<Params> = {
  Search: { background: 'background2', screen: () => import('./Search') },
  SongPage: { background: 'background2', screen: () => import('./SongPage') },
  YodarMusicDetail: { screen: () => import('../nowPlaying/LibraryDetail') },
  FmDetail: { screen: () => import('../nowPlaying/RadioDetail') },
  MineMusic: {
    title: ['fixed', 'mine'],
    right: [{ text: 'search', glyph: 'common_search', opens: 'Search', forwards: ['deviceId'] }],
    background: 'background2',
    screen: () => import('./MineMusic'),
  },
  CategorySheet: {
    title: ['fixed', 'playlist'],
    right: [{ text: 'combined_all_category', glyph: 'remote_menu' }],
    background: 'background2',
    screen: () => import('./CategorySheet'),
  },
  FmPage: {
    title: ['fixed', 'radio1'],
    right: [{ text: 'search', glyph: 'remote_add' }],
    background: 'background2',
    screen: () => import('./FmPage'),
  },
  NewSong: { title: ['present', 'new_song'], background: 'background2', screen: () => import('./NewSong') },
  Singer: { title: ['present', 'singer'], background: 'background2', screen: () => import('./Singer') },
  SheetPage: { title: ['present', 'playlist'], background: 'background2', screen: () => import('./SheetPage') },
  LocalSong: { title: ['fixed', 'local_music'], background: 'background2', screen: () => import('./LocalSong') },
  NetworkFm: { title: ['fixed', 'internet_radio'], background: 'background2', screen: () => import('./NetworkFm') },
};
