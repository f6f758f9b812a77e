import type { NoParams, Rows, Undeclared } from '#/navigation/row';
import type { UnitListKind } from '#/screen/Device/tile/DeviceUnit';
import type { SceneRecord } from '#/service/records';

type Params = {
  HomeShareConfigScreen: { isAdmin?: boolean };
  HomePageDeviceConfigScreen: { isAdmin?: boolean };
  HomePageDeviceConfigEditScreen: Undeclared;
  HomePageCategorySelectScreen: Undeclared;
  HomePageRoomSelectScreen: Undeclared;
  HomeDeviceQuickConfigScreen: NoParams;
  SearchScreen: NoParams;
  DragSortableScreen: {
    dataType?: UnitListKind;
    /** The units in their current order. */
    itemDatas?: readonly unknown[];
    /** Of the room or the category. */
    id?: string;
    /** Set when the listed units are the hidden ones. */
    hideStatus?: number | boolean;
    canSceneEdit?: boolean;
    noToTop?: boolean;
    forbidVoice?: boolean;
    refreshData?: () => void;
    addCommonList?: () => void;
    edit?: (scene: SceneRecord, isCopy?: boolean) => void;
    delete?: (scenes: SceneRecord[]) => void;
  };
  DragSortableListScreen: {
    dataType: 'roomCategory' | 'categoryRoom';
    /** Of the room or the category whose rows are ordered. */
    id: string;
    title?: string;
    itemDatas?: readonly { uuid: string; name?: string; iconIndex?: string | number; bgUrl?: string; bgIndex?: string | number }[];
    refreshData?: () => void;
  };
  FuncTopDragScreen: {
    /** Of the device. */
    id: string;
    dataType?: 'func';
    itemDatas?: readonly { uuid: string }[];
    /** At least one shortcut must remain. */
    hasMinLength?: boolean;
    refreshData?: () => void;
    delete?: (shortcuts: { uuid: string }[]) => void;
  };
  SpeakScreen: NoParams;
};

export const routes: Rows<Params> = {
  HomeShareConfigScreen: {},
  HomePageDeviceConfigScreen: {},
  HomePageDeviceConfigEditScreen: {},
  HomePageCategorySelectScreen: {},
  HomePageRoomSelectScreen: {},
  HomeDeviceQuickConfigScreen: {},
  SearchScreen: {},
  DragSortableScreen: { stacks: ['main', 'config'] },
  DragSortableListScreen: {},
  FuncTopDragScreen: {},
  SpeakScreen: {},
};
