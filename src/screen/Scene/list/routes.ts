import type { NoParams, Rows } from '#/navigation/row';
import type { SceneConditionItem, SceneResultItem, SceneVariable } from '#/service/ai.types';
import type { Capture } from '../editor/form/newItems';

type TemplateParams = {
  structId?: string;
  /** 1 makes the new scene manual, anything else automatic. */
  clientClick?: number;
};

type VariableItem = SceneConditionItem | SceneResultItem;

type Params = {
  AllScenePage: NoParams;
  SceneSetting: NoParams;
  SceneSettingsList: { sceneId: string };
  LogicDistributeSetting: NoParams;
  LogicDistributeSceneSetting: NoParams;
  LogicDistributeBindSetting: NoParams;
  MusicFragmentList: NoParams;
  MusicFragmentEdit: { id?: string };
  AddTempleteScreen: TemplateParams;
  AllTempScene: TemplateParams;
  TempFormDetailScreen: TemplateParams & { tempId: string; title?: string };
  DeviceSnapShotScreen: { structId: string };
  /** `structId` is ticked at the start. */
  LightRoomSelect: { structId: string };
  LightConditionScreen: { structId: string };
  VariableScreen: NoParams;
  VariableAssignmentScreen: { item: VariableItem; fromType: number; sceneType: number };
  /** Without a `uuid` it creates a variable. `editNow` offers to change the value. */
  AddVariableScreen: { uuid?: string; editNow?: boolean; title?: string };
  AwakeActionEditorScreen: { val?: string };
  SkillManageScreen: NoParams;
  CircRhythmScreen: NoParams;
  CircRhythmSetScreen: { id?: string };
};

type Answers = {
  DeviceSnapShotScreen: Capture;
  /** The rooms' ids, joined by commas. */
  LightRoomSelect: string;
  LightConditionScreen: Capture;
  VariableScreen: SceneVariable;
  VariableAssignmentScreen: VariableItem;
  AwakeActionEditorScreen: { value: string; valueName: string };
};

export const routes: Rows<Params, Answers> = {
  AllScenePage: {
    screen: () => import('./AllScenePage'),
    title: ['fixed', 'scene_list'],
    right: [{ text: 'management', glyph: 'common_menu', opens: 'SceneSetting' }],
  },
  SceneSetting: { screen: () => import('../settings/SceneSetting'), title: ['fixed', 'scene_list'] },
  SceneSettingsList: { screen: () => import('../settings/SceneSettingsList') },
  LogicDistributeSetting: { screen: () => import('../settings/LogicDistributeSetting'), title: ['fixed', 'device_scene_localization'] },
  LogicDistributeSceneSetting: { screen: () => import('../settings/LogicDistributeSceneSetting'), title: ['fixed', 'scene_localization'] },
  LogicDistributeBindSetting: { screen: () => import('../settings/LogicDistributeBindSetting'), title: ['fixed', 'bind_localization'] },
  MusicFragmentList: { screen: () => import('../clips/MusicFragmentList'), title: ['fixed', 'combined_music_fragment'] },
  MusicFragmentEdit: { screen: () => import('../clips/MusicFragmentEdit'), title: ['fixed', 'combined_add_music_fragment'] },
  AddTempleteScreen: {
    forAdmins: true,
    screen: () => import('../templates/AddTempleteScreen'),
    title: ['fixed', 'combined_create_scene'],
    stacks: ['main', 'config'],
  },
  AllTempScene: { forAdmins: true, screen: () => import('../templates/AllTempScene'), title: ['fixed', 'combined_recommend_scene'] },
  TempFormDetailScreen: {
    forAdmins: true,
    screen: () => import('../templates/TempFormDetailScreen'),
    title: ['fixed', 'add_scene_template'],
    stacks: ['main', 'config'],
  },
  DeviceSnapShotScreen: { screen: () => import('../capture/DeviceSnapShotScreen'), stacks: ['main', 'config'], noLink: true },
  LightRoomSelect: { screen: () => import('../capture/LightRoomSelect'), stacks: ['main', 'config'], noLink: true },
  LightConditionScreen: {
    screen: () => import('../capture/LightConditionScreen'),
    title: ['fixed', 'combined_light_select'],
    stacks: ['main', 'config'],
    noLink: true,
  },
  // Opened on its own, it manages the variables.
  VariableScreen: { screen: () => import('../variables/VariableScreen'), title: ['fixed', 'variable_conditions'], noLink: false },
  VariableAssignmentScreen: { screen: () => import('../variables/VariableAssignmentScreen'), title: ['fixed', 'assignment'], noLink: true },
  AddVariableScreen: { screen: () => import('../variables/AddVariableScreen'), title: ['present', 'variable_conditions'] },
  AwakeActionEditorScreen: { screen: () => import('../awake/AwakeActionEditorScreen'), title: ['fixed', '唤醒'], noLink: true },
  SkillManageScreen: { screen: () => import('../circadian/SkillManageScreen'), title: ['fixed', 'skill_center'] },
  CircRhythmScreen: {
    screen: () => import('../circadian/CircRhythmScreen'),
    title: ['fixed', 'circadian_rhythm'],
    right: [{ text: 'add', glyph: 'common_add', size: 50, when: 'onRight' }],
  },
  CircRhythmSetScreen: {
    screen: () => import('../circadian/CircRhythmSetScreen'),
    title: ['fixed', 'combined_circadian_rhythm_setting'],
    right: [{ text: 'add', glyph: 'common_add', size: 50 }],
  },
};
