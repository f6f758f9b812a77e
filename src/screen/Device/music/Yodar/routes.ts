import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  Search: { deviceId: string };
  SongPage: Undeclared;
  YodarMusicDetail: { deviceId: string };
  FmDetail: { deviceId: string };
  MineMusic: { deviceId: string };
  CategorySheet: Undeclared;
  FmPage: { deviceId: string };
  NewSong: Undeclared;
  Singer: Undeclared;
  SheetPage: Undeclared;
  LocalSong: { deviceId: string };
  NetworkFm: { deviceId: string };
};

export const routes: Rows<Params> = {
  Search: {},
  SongPage: {},
  YodarMusicDetail: {},
  FmDetail: {},
  MineMusic: {},
  CategorySheet: {},
  FmPage: {},
  NewSong: { title: ['present', 'new_song'] },
  Singer: { title: ['present', 'singer'] },
  SheetPage: { title: ['present', 'playlist'] },
  LocalSong: { title: ['fixed', 'local_music'] },
  NetworkFm: { title: ['fixed', 'internet_radio'] },
};
