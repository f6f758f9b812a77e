import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  SmatekSearch: { deviceId: string };
  SmatekMusicDetail: { deviceId: string };
  SmatekMineMusic: { deviceId: string };
  SmatekSongPage: Undeclared;
  SmatekCategorySheet: { deviceId: string; title?: string };
  SmatekSheetPage: Undeclared;
  SmatekRadioPage: Undeclared;
  SmatekSingerPage: { deviceId: string; title?: string };
  SmatekNewSong: { deviceId: string; title?: string };
};

export const routes: Rows<Params> = {
  SmatekSearch: {},
  SmatekMusicDetail: {},
  SmatekMineMusic: {},
  SmatekSongPage: {},
  SmatekCategorySheet: {},
  SmatekSheetPage: { title: ['present', 'playlist'] },
  SmatekRadioPage: { title: ['present', 'radio1'] },
  SmatekSingerPage: { title: ['present', 'singer'] },
  SmatekNewSong: { title: ['present', 'new_song'] },
};
