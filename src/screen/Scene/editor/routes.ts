import type { Rows, Undeclared } from '#/navigation/row';
import type { SceneConditionItem, SceneTarget } from '#/service/ai.types';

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
    save?: () => void;
  };
  SelectSameTypeDeviceScreen: Undeclared;
  ConditionTypeListScreen: Undeclared;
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
  AutoSceneLimitTimeSelectScreen: Undeclared;
  WeatherConditionScreen: Undeclared;
  SendMessageScreen: Undeclared;
  SceneIconSelectScreen: Undeclared;
};

export const routes: Rows<Params> = {
  AddSceneScreen: {
    title: ['nonEmpty', 'combined_create_scene'],
    right: [{ text: 'setting', color: 'headerRight', opens: 'SceneSettingsList', when: 'sceneId', hands: ['sceneId'] }],
    stacks: ['main', 'config'],
    inConfig: { right: [] },
  },
  SelectSameTypeDeviceScreen: {},
  ConditionTypeListScreen: { title: ['only'], stacks: ['main', 'config'] },
  AutoSceneConditionSelectScreen: { title: ['nonEmpty', 'select_condition'], right: [{ text: 'ok1' }], stacks: ['main', 'config'] },
  AutoSceneLimitTimeSelectScreen: { title: ['nonEmpty', 'add_effective_time'], right: [{ text: 'ok1' }], stacks: ['main', 'config'] },
  WeatherConditionScreen: { title: ['fixed', 'weather_conditions'], stacks: ['main', 'config'] },
  SendMessageScreen: { title: ['fixed', 'send_notifications'], stacks: ['main', 'config'] },
  SceneIconSelectScreen: { title: ['fixed', 'select_icon'], stacks: ['main', 'config'] },
};
