import type { Rows } from '#/navigation/row';
import type { SceneConditionItem, SceneLocationItem, SceneResultItem, SceneTarget, SceneTimeItem } from '#/service/ai.types';
import type { PickedItem, WeatherChoice } from './form/newItems';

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
  SelectSameTypeDeviceScreen: { dataList: SceneResultItem[] };
  ConditionTypeListScreen: {
    title: string;
    /** 1 trigger, 2 additional condition, 3 action. */
    fromType: number;
    sceneType: number;
    structId: string;
    netDeviceId?: string;
  };
  AutoSceneConditionSelectScreen: {
    /** 1 devices, 2 scenes, 4 skills. */
    type: number;
    /** 1 trigger, 2 additional condition, 3 action. */
    fromType?: number;
    sceneType?: number;
    structId?: string;
    netDeviceId?: string;
    /** Shown first, and ticked at the start. */
    jumpDeviceId?: string;
    singleSelect?: boolean;
    notShowFilter?: boolean;
    notShowCategory?: boolean;
    placeholderText?: string;
    title?: string;
  };
  /** A new entry's `item` has only its `valType`. Annual dates are MM-DD. */
  AutoSceneLimitTimeSelectScreen: { item: Partial<SceneTimeItem>; title: string };
  WeatherConditionScreen: {
    fromType: number;
    sceneType?: number;
    structId?: string;
    /** The condition being edited. */
    items?: SceneConditionItem;
  };
  SendMessageScreen: { item: Partial<SceneResultItem> };
  CallMessageScreen: { item: Partial<SceneResultItem> };
  SceneIconSelectScreen: { iconIndex?: string };
  AmapScreen: { data: SceneLocationItem };
};

type Answers = {
  SelectSameTypeDeviceScreen: SceneResultItem[];
  ConditionTypeListScreen: PickedItem;
  AutoSceneConditionSelectScreen: SceneTarget[];
  AutoSceneLimitTimeSelectScreen: SceneTimeItem;
  WeatherConditionScreen: WeatherChoice;
  SendMessageScreen: Partial<SceneResultItem>;
  CallMessageScreen: Partial<SceneResultItem>;
  SceneIconSelectScreen: string;
  AmapScreen: SceneLocationItem;
};

export const routes: Rows<Params, Answers> = {
  AddSceneScreen: {
    title: ['byParam', 'sceneId', 'combined_edit_scene', 'combined_create_scene'],
    right: [{ text: 'setting', color: 'headerRight', opens: 'SceneSettingsList', when: 'showSettings', forwards: ['sceneId'] }],
    stacks: ['main', 'config'],
    inConfig: { right: [] },
    forAdmins: true,
    screen: () => import('./AddSceneScreen'),
  },
  SelectSameTypeDeviceScreen: { stacks: ['main', 'config'], noLink: true, screen: () => import('./pickers/SelectSameTypeDeviceScreen') },
  ConditionTypeListScreen: {
    title: ['only'],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/ConditionTypeListScreen'),
  },
  AutoSceneConditionSelectScreen: {
    title: ['nonEmpty', 'select_condition'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/AutoSceneConditionSelectScreen'),
  },
  AutoSceneLimitTimeSelectScreen: {
    title: ['nonEmpty', 'add_effective_time'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./time/AutoSceneLimitTimeSelectScreen'),
  },
  WeatherConditionScreen: {
    title: ['fixed', 'weather_conditions'],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/WeatherConditionScreen'),
  },
  CallMessageScreen: {
    title: ['fixed', '手机打电话'],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/CallMessageScreen'),
  },
  SendMessageScreen: {
    title: ['fixed', 'send_notifications'],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/SendMessageScreen'),
  },
  SceneIconSelectScreen: {
    title: ['fixed', 'select_icon'],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/SceneIconSelectScreen'),
  },
  AmapScreen: {
    title: ['fixed', 'address_location'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./pickers/AmapScreen'),
  },
};
