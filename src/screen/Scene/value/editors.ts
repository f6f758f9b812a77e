import type { ComponentType } from 'react';
import { onDemand } from '#/common/page/onDemand';
import type { PageType } from '#/device/kinds';
import { FunShowTypeEnum as Show, type FunEditorProps } from './request';

type EditorRow = {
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
    kinds.some((kind) => kind === pageType);

const media = {
  music: lazy(() => import('./media/MusicPicker')),
  films: lazy(() => import('./media/FilmPicker')),
  clips: lazy(() => import('./media/ClipPicker')),
  apps: lazy(() => import('./media/AppPicker')),
  files: lazy(() => import('./media/FilePicker')),
  television: lazy(() => import('./media/TelevisionEditor')),
};

/** The kinds of function that have an editor here. */
type Edited = (typeof Show)[Exclude<keyof typeof Show, 'None' | 'VoiceRecord' | 'Variable'>];

const known = (pageType: string) => pageType !== '';

/** The first row that fits the device is used. */
const editors: Record<Edited, readonly EditorRow[]> = {
  [Show.Color]: [{ View: lazy(() => import('./color/ColorValueEditor')) }],
  [Show.HSV]: [{ View: lazy(() => import('./color/HsvValueEditor')) }],
  [Show.TempAndBright]: [{ View: lazy(() => import('./color/TempBrightValueEditor')) }],
  [Show.EditText]: [{ View: lazy(() => import('./TextValueEditor')) }],
  [Show.Awake]: [{ View: lazy(() => import('./AwakeValueEditor')) }],
  [Show.Trigger]: [{ View: lazy(() => import('./range/RangeValueEditor')) }],
  [Show.JsonConfig]: [{ View: lazy(() => import('./fields/JsonConfigValueEditor')) }],
  [Show.Alarm]: [{ View: lazy(() => import('./fields/SirenAlarmEditor')) }],
  [Show.MultiStart]: [
    { page: oneOf('kavra_dish_washer'), own: true, View: lazy(() => import('./appliance/DishWasherStartModePicker')) },
    { page: oneOf('kavramicrowave'), own: true, View: lazy(() => import('./appliance/MicrowaveStartModePicker')) },
  ],
  [Show.MusicSel]: [
    { page: oneOf('backaudio_new', 'defaultmusic2', 'pad_86', 'zxf_music'), own: true, View: media.music },
    { page: oneOf('backaudio', 'hope', 'miyue', 'sbk'), View: media.music },
  ],
  [Show.PlayerPoster]: [{ page: known, View: media.films }],
  [Show.CloudPoster]: [{ page: oneOf('wdplayer'), own: true, View: media.clips }],
  [Show.Special]: [
    { page: oneOf('wdplayer'), View: media.apps },
    { page: known, View: media.files },
  ],
  [Show.Sony]: [{ View: media.television }],
};

const hasEditor = (showType: string): showType is Edited => Object.hasOwn(editors, showType);

export const editorFor = (showType: string, pageType = '') =>
  hasEditor(showType) ? editors[showType].find(({ page }) => page?.(pageType) ?? true) : undefined;

const syncable: string[] = [Show.Color, Show.HSV, Show.MusicSel, Show.PlayerPoster, Show.TempAndBright];

/** Whether the header offers to control the real device while choosing. */
export const offersSync = (showType: string) => syncable.includes(showType);
