import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  BackCategorySheet: { deviceId: string; title?: string };
  BackSongPage: Undeclared;
  BackSearch: Undeclared;
  BackMineMusic: Undeclared;
  BackMusicDetail: { deviceId: string };
  BackFmPage: Undeclared;
  BackFmDetail: { deviceId: string };
  BackNewSong: { deviceId: string; title?: string };
  BackSheetPage: Undeclared;
  BackSingerPage: { deviceId: string; title?: string };
  BackRadioPage: { deviceId: string; title?: string };
  BackLocalPage: { deviceId: string };
};

export const routes: Rows<Params> = {
  BackCategorySheet: {},
  BackSongPage: {},
  BackSearch: {},
  BackMineMusic: {},
  BackMusicDetail: {},
  BackFmPage: {},
  BackFmDetail: {},
  BackNewSong: { title: ['present', 'new_song'] },
  BackSheetPage: { title: ['present', 'playlist'] },
  BackSingerPage: { title: ['present', 'singer'] },
  BackRadioPage: { title: ['present', 'radio1'] },
  BackLocalPage: { title: ['fixed', 'local_music'] },
};
