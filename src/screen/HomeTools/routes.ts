import type { NoParams, Rows } from '#/navigation/row';
import type { ListedRecord, UnitListKind } from '#/screen/Device/tile/DeviceUnit';
import type { MainPageUnit } from '#/service/main';
import type { SelfButton } from '#/service/panel.types';

/** A device's shortcut, with the `uuid` by which its panel tells it from the others. */
export type Shortcut = SelfButton & { uuid: string; name?: string; desc?: string };

/** The ids that are ticked at the start. */
type Ticked = { selectedValue: readonly string[] };

type Params = {
  HomeShareConfigScreen: { isAdmin?: boolean };
  HomePageDeviceConfigScreen: { isAdmin?: boolean };
  HomePageDeviceConfigEditScreen: NoParams;
  HomePageCategorySelectScreen: Ticked;
  HomePageRoomSelectScreen: Ticked;
  HomeDeviceQuickConfigScreen: NoParams;
  SearchScreen: NoParams;
  DragSortableScreen: {
    dataType?: UnitListKind;
    /**
     * The list in its order. Records rather than ids, because the store lacks the scenes of a key or a timer; what the store has wins.
     * The kind `home` needs none: it shows the main page.
     */
    itemDatas?: readonly ListedRecord[];
    /** Of the room or the category. */
    id?: string;
    /** Set when the listed units are the hidden ones. */
    hideStatus?: number | boolean;
    /** For scenes whose record has no `canEdit`. */
    canSceneEdit?: boolean;
    noToTop?: boolean;
  };
  DragSortableListScreen: {
    dataType: 'roomCategory' | 'categoryRoom';
    /** Of the room or the category whose rows are ordered. */
    id: string;
    title?: string;
    /** Of the categories or the rooms, in their order. */
    ids: readonly string[];
  };
  FuncTopDragScreen: {
    /** Of the device. */
    id: string;
    itemDatas: readonly Shortcut[];
  };
  SpeakScreen: NoParams;
};

type Answers = { HomePageCategorySelectScreen: MainPageUnit[]; HomePageRoomSelectScreen: MainPageUnit[] };

export const routes: Rows<Params, Answers> = {
  HomeShareConfigScreen: { screen: () => import('./favourites/HomeShareConfigScreen') },
  HomePageDeviceConfigScreen: { screen: () => import('./favourites/HomePageDeviceConfigScreen') },
  HomePageDeviceConfigEditScreen: { forAdmins: true, screen: () => import('./favourites/HomePageDeviceConfigEditScreen') },
  HomePageCategorySelectScreen: { screen: () => import('./favourites/HomePageCategorySelectScreen'), noLink: true },
  HomePageRoomSelectScreen: { screen: () => import('./favourites/HomePageRoomSelectScreen'), noLink: true },
  HomeDeviceQuickConfigScreen: { forAdmins: true, screen: () => import('./presets/HomeDeviceQuickConfigScreen') },
  SearchScreen: { screen: () => import('./search/SearchScreen') },
  // The order that they are given may be another after a reload.
  DragSortableScreen: { screen: () => import('./order/DragSortableScreen'), stacks: ['main', 'config'], noLink: true },
  DragSortableListScreen: { forAdmins: true, screen: () => import('./order/DragSortableListScreen'), noLink: true },
  FuncTopDragScreen: { screen: () => import('./order/FuncTopDragScreen'), noLink: true },
  SpeakScreen: { screen: () => import('./voice/SpeakScreen') },
};
