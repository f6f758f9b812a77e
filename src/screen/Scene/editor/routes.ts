import type { Rows } from '#/navigation/row';
import type { SceneConditionItem, SceneLocationItem, SceneResultItem, SceneTarget, SceneTimeItem, SceneVariable } from '#/service/ai.types';
import type { WeatherChoice } from './form/newItems';

/** A picker of one item. With `skipTwoPage`, saving also closes the type picker below it. */
type HandsBack<Result> = { save?: (result: Result) => void; skipTwoPage?: boolean };

type Params = {
  AddSceneScreen: {
    /** Absent for a new scene. */
    sceneId?: string;
    sceneType?: number | string;
    tempId?: string;
    structId?: string;
    /** 1 makes a new scene manual, anything else automatic. */
    clientClick?: number;
    fromRecommend?: boolean;
    isCopy?: boolean;
    /** Opened without the template picker, so a save closes the editor alone. */
    deviceScene?: boolean;
    /** The trigger of a new scene that is bound to a key. */
    item?: Partial<SceneConditionItem>;
    title?: string;
  };
  SelectSameTypeDeviceScreen: { dataList?: SceneResultItem[]; save?: (chosen: SceneResultItem[]) => void };
  ConditionTypeListScreen: {
    title?: string;
    /** 1 trigger, 2 additional condition, 3 action. */
    fromType?: number;
    sceneType?: number | string;
    structId?: string;
    netDeviceId?: string;
    /** `kind` is 1 for devices, 2 for scenes, 4 for skills. */
    saveFunc?: (kind: number, targets: SceneTarget[]) => void;
    saveLimitTime?: (entry: SceneTimeItem) => void;
    saveWeather?: (choice: WeatherChoice) => void;
    saveMessage?: (item: Partial<SceneResultItem>) => void;
    savePhone?: (item: Partial<SceneResultItem>) => void;
    saveLight?: (tempId: string, roomIds: string, done: () => void) => void;
    saveDeviceSnapShot?: (tempId: string, roomIds: string, categoryIds: string, done: () => void) => void;
    /** Also closes the variable list and the type picker. */
    saveVariable?: (variable: SceneVariable) => void;
  };
  AutoSceneConditionSelectScreen: {
    /** 1 devices, 2 scenes, 4 skills. */
    type?: number;
    /** 1 trigger, 2 additional condition, 3 action. */
    fromType?: number;
    sceneId?: string;
    sceneType?: number | string;
    tempId?: string;
    structId?: string;
    netDeviceId?: string;
    /** Shown first, and ticked at the start. */
    jumpDeviceId?: string;
    singleSelect?: boolean;
    notShowFilter?: boolean;
    notShowCategory?: boolean;
    placeholderText?: string;
    title?: string;
    /** How many screens a save closes; 2 by default. */
    backLevel?: number;
    save?: (targets: SceneTarget[]) => unknown;
  };
  /** A new entry's `item` has only its `valType`. Annual dates are MM-DD. */
  AutoSceneLimitTimeSelectScreen: HandsBack<SceneTimeItem> & { item?: Partial<SceneTimeItem>; title?: string };
  WeatherConditionScreen: HandsBack<WeatherChoice> & {
    fromType?: number;
    sceneId?: string;
    sceneType?: number | string;
    tempId?: string;
    structId?: string;
    /** The condition being edited. */
    items?: SceneConditionItem;
  };
  SendMessageScreen: HandsBack<Partial<SceneResultItem>> & { item?: Partial<SceneResultItem> };
  CallMessageScreen: HandsBack<Partial<SceneResultItem>> & { item?: Partial<SceneResultItem> };
  SceneIconSelectScreen: { iconIndex?: string; save?: (iconIndex: string) => void };
  AmapScreen: { data?: SceneLocationItem; saveLocation?: (item: SceneLocationItem) => void };
};

export const routes: Rows<Params> = {
  AddSceneScreen: {
    title: ['byParam', 'sceneId', 'combined_edit_scene', 'combined_create_scene'],
    right: [{ text: 'setting', color: 'headerRight', opens: 'SceneSettingsList', when: 'sceneId', hands: ['sceneId'] }],
    stacks: ['main', 'config'],
    inConfig: { right: [] },
    screen: () => import('./AddSceneScreen'),
  },
  SelectSameTypeDeviceScreen: { stacks: ['main', 'config'], screen: () => import('./pickers/SelectSameTypeDeviceScreen') },
  ConditionTypeListScreen: { title: ['only'], stacks: ['main', 'config'], screen: () => import('./pickers/ConditionTypeListScreen') },
  AutoSceneConditionSelectScreen: {
    title: ['nonEmpty', 'select_condition'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    screen: () => import('./pickers/AutoSceneConditionSelectScreen'),
  },
  AutoSceneLimitTimeSelectScreen: {
    title: ['nonEmpty', 'add_effective_time'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    screen: () => import('./time/AutoSceneLimitTimeSelectScreen'),
  },
  WeatherConditionScreen: {
    title: ['fixed', 'weather_conditions'],
    stacks: ['main', 'config'],
    screen: () => import('./pickers/WeatherConditionScreen'),
  },
  CallMessageScreen: {
    title: ['fixed', '手机打电话'],
    stacks: ['main', 'config'],
    screen: () => import('./pickers/CallMessageScreen'),
  },
  SendMessageScreen: {
    title: ['fixed', 'send_notifications'],
    stacks: ['main', 'config'],
    screen: () => import('./pickers/SendMessageScreen'),
  },
  SceneIconSelectScreen: {
    title: ['fixed', 'select_icon'],
    stacks: ['main', 'config'],
    screen: () => import('./pickers/SceneIconSelectScreen'),
  },
  AmapScreen: {
    title: ['fixed', 'address_location'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    screen: () => import('./pickers/AmapScreen'),
  },
};
