import type { Rows } from '#/navigation/row';

type Params = {
  SmatekSearch: { deviceId: string };
  SmatekMusicDetail: { deviceId: string };
  SmatekMineMusic: { deviceId: string };
  SmatekSongPage: { deviceId: string; /** See `SmatekList`. */ type?: number; id?: string | number; title?: string; picUrl?: string };
  SmatekCategorySheet: { deviceId: string; title?: string };
  SmatekSheetPage: { deviceId: string; title?: string; /** 1 the latest, 2 top lists, 3 the hottest. */ type?: number };
  SmatekRadioPage: { deviceId: string; title?: string; type?: number };
  SmatekSingerPage: { deviceId: string; title?: string };
  SmatekNewSong: { deviceId: string; title?: string };
};

export const routes: Rows<Params> = {
  SmatekSearch: { background: 'background2', screen: () => import('./SmatekSearch') },
  SmatekMusicDetail: { screen: () => import('../nowPlaying/LibraryDetail') },
  SmatekMineMusic: {
    title: ['fixed', 'mine'],
    right: [{ text: 'search', glyph: 'common_search', opens: 'SmatekSearch', forwards: ['deviceId'] }],
    background: 'background2',
    screen: () => import('./SmatekMineMusic'),
  },
  SmatekSongPage: { background: 'background2', screen: () => import('./SmatekSongPage') },
  SmatekCategorySheet: {
    title: ['fixed', 'playlist'],
    right: [{ text: 'combined_all_category', glyph: 'remote_menu' }],
    background: 'background2',
    screen: () => import('./SmatekCategorySheet'),
  },
  SmatekSheetPage: { title: ['present', 'playlist'], background: 'background2', screen: () => import('./SmatekSheetPage') },
  SmatekRadioPage: { title: ['present', 'radio1'], background: 'background2', screen: () => import('./SmatekRadioPage') },
  SmatekSingerPage: { title: ['present', 'singer'], background: 'background2', screen: () => import('./SmatekSingerPage') },
  SmatekNewSong: { title: ['present', 'new_song'], background: 'background2', screen: () => import('./SmatekNewSong') },
};
