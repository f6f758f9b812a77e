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
    picFlag?: boolean;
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
