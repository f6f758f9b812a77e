import type { ComponentType } from 'react';
import { onDemand } from '#/common/page/onDemand';
import type { PageType } from '#/device/kinds';
import { FunShowTypeEnum as Show, type FunEditorProps } from './request';

export type EditorRow = {
  showType: string;
  /** For some devices only. The page type is empty for a device that the cache lacks. */
  page?: (pageType: string) => boolean;
  /** The editor brings its own title and close control. */
  own?: true;
  View: ComponentType<FunEditorProps>;
};

const lazy = (load: () => Promise<{ default: ComponentType<FunEditorProps> }>) => onDemand(async () => (await load()).default);

const oneOf =
  (...kinds: PageType[]) =>
  (pageType: string) =>
    kinds.some((kind) => kind === pageType.toLowerCase());

const media = {
  music: lazy(() => import('./media/MusicPicker')),
  films: lazy(() => import('./media/FilmPicker')),
  clips: lazy(() => import('./media/ClipPicker')),
  apps: lazy(() => import('./media/AppPicker')),
  files: lazy(() => import('./media/FilePicker')),
  television: lazy(() => import('./media/TelevisionEditor')),
};

/** One line for each value editor. The first row that fits is used. */
const editors: EditorRow[] = [
  { showType: Show.Color, View: lazy(() => import('./color/ColorValueEditor')) },
  { showType: Show.HSV, View: lazy(() => import('./color/HsvValueEditor')) },
  { showType: Show.TempAndBright, View: lazy(() => import('./color/TempBrightValueEditor')) },
  { showType: Show.EditText, View: lazy(() => import('./TextValueEditor')) },
  { showType: Show.Awake, View: lazy(() => import('./AwakeValueEditor')) },
  { showType: Show.Trigger, View: lazy(() => import('./range/RangeValueEditor')) },
  { showType: Show.JsonConfig, View: lazy(() => import('./fields/JsonConfigValueEditor')) },
  { showType: Show.Alarm, View: lazy(() => import('./fields/SirenAlarmEditor')) },
  {
    showType: Show.MultiStart,
    page: oneOf('kavra_dish_washer'),
    own: true,
    View: lazy(() => import('./appliance/DishWasherStartModePicker')),
  },
  {
    showType: Show.MultiStart,
    page: oneOf('kavramicrowave'),
    own: true,
    View: lazy(() => import('./appliance/MicrowaveStartModePicker')),
  },
  { showType: Show.MusicSel, page: oneOf('backaudio_new', 'defaultmusic2', 'pad_86', 'zxf_music'), own: true, View: media.music },
  { showType: Show.MusicSel, page: oneOf('backaudio', 'hope', 'miyue', 'sbk'), View: media.music },
  { showType: Show.PlayerPoster, page: (pageType) => !!pageType, View: media.films },
  { showType: Show.CloudPoster, page: oneOf('wdplayer'), own: true, View: media.clips },
  { showType: Show.Special, page: oneOf('wdplayer'), View: media.apps },
  { showType: Show.Special, page: (pageType) => !!pageType, View: media.files },
  { showType: Show.Sony, View: media.television },
];

export const editorFor = (showType: string, pageType = '') =>
  editors.find((row) => row.showType === showType && (row.page?.(pageType) ?? true));

const syncable: string[] = [Show.Color, Show.HSV, Show.MusicSel, Show.PlayerPoster, Show.TempAndBright];

/** Whether the header offers to control the real device while choosing. */
export const offersSync = (showType: string) => syncable.includes(showType);
