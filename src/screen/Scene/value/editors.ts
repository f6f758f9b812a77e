import type { ComponentType } from 'react';
import { onDemand } from '#/common/page/onDemand';
import { FunShowTypeEnum as Show, type FunEditorProps } from './request';

export type EditorRow = {
  showType: string;
  /** For some devices only. The page type is empty for a device that the cache lacks. */
  page?: (pageType: string) => boolean;
  /** The editor brings its own title and close control: as a whole page, or as a sheet from the bottom. */
  own?: 'top' | 'bottom';
  View: ComponentType<FunEditorProps>;
};

const lazy = (load: () => Promise<{ default: ComponentType<FunEditorProps> }>) => onDemand(async () => (await load()).default);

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
    page: (kind) => kind.toLowerCase() === 'kavra_dish_washer',
    own: 'top',
    View: lazy(() => import('./appliance/DishWasherStartModePicker')),
  },
  {
    showType: Show.MultiStart,
    page: (kind) => kind.toLowerCase() === 'kavramicrowave',
    own: 'top',
    View: lazy(() => import('./appliance/MicrowaveStartModePicker')),
  },
];

export const editorFor = (showType: string, pageType = '') =>
  editors.find((row) => row.showType === showType && (row.page?.(pageType) ?? true));

const syncable: string[] = [Show.Color, Show.HSV, Show.MusicSel, Show.PlayerPoster, Show.TempAndBright];

/** Whether the header offers to control the real device while choosing. */
export const offersSync = (showType: string) => syncable.includes(showType);
