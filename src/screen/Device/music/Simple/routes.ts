import type { Rows } from '#/navigation/row';
import type { ListType, MusicListItem, Sheet } from './Hope/HopeConfig';
import type { BulkOffers } from './Hope/HopeSongs';
import type { Place } from './BackAudio/requests';

type Params = {
  MusicDetailNew: { deviceId: string };
  /** "3" is a sheet, by its id, and "7" a folder, by its name. */
  MiyueMusicList: { deviceId: string; type: '3' | '7'; id: string | number; title?: string };
  MusicBulkOperations: { deviceId: string; data?: readonly MusicListItem[] } & BulkOffers;
  /** Without a type it is one of the user's own lists. */
  PlayListDetailScreen: { deviceId: string; id: string | number; title?: string; type?: 'sheet' };
  HopeCollectList: { deviceId: string };
  HopePlayList: { deviceId: string; headerTitle?: string; sheetName: Sheet };
  HopeSearchScreen: { deviceId: string };
  HopeQQRankList: { deviceId: string; title?: string };
  HopeQQRadioList: { deviceId: string; title?: string };
  HopeQQListDetailSong: { deviceId: string; id: string | number; title?: string; listType: ListType };
  HopeQQLocalSong: { deviceId: string };
  HopeQQMine: { deviceId: string };
  WisePlayer: { deviceId: string };
  BackAudioPlayer: { deviceId: string };
  BackAudioBrowser: { deviceId: string } & Place;
  BSSearchScreen: { deviceId: string };
};

export const routes: Rows<Params> = {
  MusicDetailNew: { screen: () => import('./MusicDetailNew') },
  MiyueMusicList: { screen: () => import('./MiYue/MiyueMusicList') },
  MusicBulkOperations: { screen: () => import('./Hope/MusicBulkOperations') },
  PlayListDetailScreen: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.PlayListDetailScreen })) },
  HopeCollectList: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopeCollectList })) },
  HopePlayList: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopePlayList })) },
  HopeSearchScreen: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopeSearchScreen })) },
  HopeQQRankList: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopeQQRankList })) },
  HopeQQRadioList: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopeQQRadioList })) },
  HopeQQListDetailSong: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopeQQListDetailSong })) },
  HopeQQLocalSong: { screen: () => import('./Hope/pages').then((pages) => ({ default: pages.HopeQQLocalSong })) },
  HopeQQMine: { screen: () => import('./Hope/HopeQQMine') },
  WisePlayer: { screen: () => import('./Wise/WisePlayer') },
  BackAudioPlayer: { screen: () => import('./BackAudio/BackAudioPlayer') },
  BackAudioBrowser: { screen: () => import('./BackAudio/BackAudioBrowser') },
  BSSearchScreen: { screen: () => import('./BackAudio/BSSearchScreen') },
};
