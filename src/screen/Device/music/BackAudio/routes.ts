import type { Song } from '#/device/musicInfo';
import type { Rows } from '#/navigation/row';

type Params = {
  BackCategorySheet: { deviceId: string; title?: string };
  BackSongPage: {
    deviceId: string;
    /** See `BackSongType`. */
    type?: number;
    id?: string | number;
    title?: string;
    picUrl?: string;
    /** The folder's own record. The host gets it back when the folder becomes a favourite. */
    parentInfo?: Song;
  };
  BackSearch: { deviceId: string; /** The host is of the older kind. */ isFromOld?: boolean };
  BackMineMusic: { deviceId: string; /** The account as the host told it, if the opener knows it. */ userInfo?: Song };
  BackMusicDetail: { deviceId: string };
  BackFmPage: { deviceId: string; /** The tuner: 0 or 1. */ fmId?: number };
  BackFmDetail: { deviceId: string };
  BackNewSong: { deviceId: string; title?: string };
  BackSheetPage: { deviceId: string; title?: string; type?: number };
  BackSingerPage: { deviceId: string; title?: string };
  BackRadioPage: { deviceId: string; title?: string };
  BackLocalPage: { deviceId: string };
};

export const routes: Rows<Params> = {
  BackCategorySheet: {
    title: ['fixed', 'playlist'],
    right: [{ text: 'combined_all_category', glyph: 'remote_menu' }],
    background: 'background2',
    screen: () => import('./BackCategorySheet'),
  },
  BackSongPage: { background: 'background2', screen: () => import('./BackSongPage') },
  BackSearch: { background: 'background2', screen: () => import('./BackSearch') },
  BackMineMusic: {
    title: ['fixed', 'mine'],
    right: [{ text: 'search', glyph: 'common_search', opens: 'BackSearch', forwards: ['deviceId'] }],
    background: 'background2',
    screen: () => import('./BackMineMusic'),
  },
  BackMusicDetail: { screen: () => import('../nowPlaying/LibraryDetail') },
  BackFmPage: {
    title: ['fixed', 'radio1'],
    right: [{ text: 'search', glyph: 'remote_add' }],
    background: 'background2',
    screen: () => import('./BackFmPage'),
  },
  BackFmDetail: { screen: () => import('../nowPlaying/RadioDetail') },
  BackNewSong: { title: ['present', 'new_song'], background: 'background2', screen: () => import('./BackNewSong') },
  BackSheetPage: { title: ['present', 'playlist'], background: 'background2', screen: () => import('./BackSheetPage') },
  BackSingerPage: { title: ['present', 'singer'], background: 'background2', screen: () => import('./BackSingerPage') },
  BackRadioPage: { title: ['present', 'radio1'], background: 'background2', screen: () => import('./BackRadioPage') },
  BackLocalPage: { title: ['fixed', 'local_music'], background: 'background2', screen: () => import('./BackLocalPage') },
};
