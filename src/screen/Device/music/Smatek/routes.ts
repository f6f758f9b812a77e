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
