import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  MusicDetailNew: { deviceId: string };
  MiyueMusicList: Undeclared;
  MusicBulkOperations: Undeclared;
  PlayListDetailScreen: Undeclared;
  HopeCollectList: Undeclared;
  HopePlayList: Undeclared;
  HopeSearchScreen: Undeclared;
  HopeQQRankList: { deviceId: string; title?: string };
  HopeQQRadioList: { deviceId: string; title?: string };
  HopeQQListDetailSong: Undeclared;
  HopeQQLocalSong: { deviceId: string };
  HopeQQMine: { deviceId: string };
  BSSearchScreen: Undeclared;
};

export const routes: Rows<Params> = {
  MusicDetailNew: {},
  MiyueMusicList: {},
  MusicBulkOperations: {},
  PlayListDetailScreen: {},
  HopeCollectList: {},
  HopePlayList: {},
  HopeSearchScreen: {},
  HopeQQRankList: {},
  HopeQQRadioList: {},
  HopeQQListDetailSong: {},
  HopeQQLocalSong: {},
  HopeQQMine: {},
  BSSearchScreen: {},
};
