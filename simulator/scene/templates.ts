import type { SceneTemplateForm, SceneTemplateRow, SceneTimeItem } from '#/service/ai.types';
import type { Context } from '../cloud/context';
import { SceneType } from './run';

type Words = [english: string, chinese: string];

const funNames = { switch: ['Power', '开关'], bright: ['Brightness', '亮度'], position: ['Position', '位置'] } satisfies Record<
  string,
  Words
>;

/** A place in a template for devices of one category. `dataType` 1 is a trigger, 3 an action. */
type Slot = { dataType: 1 | 3; categoryId: string; name: Words; funNo: keyof typeof funNames; funVal: string; funValName: Words };

export const slots = {
  lightsOn: { dataType: 3, categoryId: '10', name: ['Lights', '灯光'], funNo: 'switch', funVal: 'true', funValName: ['On', '开'] },
  lightsOff: { dataType: 3, categoryId: '10', name: ['Lights', '灯光'], funNo: 'switch', funVal: 'false', funValName: ['Off', '关'] },
  lightsLow: { dataType: 3, categoryId: '10', name: ['Lights', '灯光'], funNo: 'bright', funVal: '15', funValName: ['15%', '15%'] },
  curtainsOpen: {
    dataType: 3,
    categoryId: '12',
    name: ['Curtains', '窗帘'],
    funNo: 'position',
    funVal: '0',
    funValName: ['Open', '打开'],
  },
  curtainsShut: {
    dataType: 3,
    categoryId: '12',
    name: ['Curtains', '窗帘'],
    funNo: 'position',
    funVal: '100',
    funValName: ['Closed', '关闭'],
  },
  coolingOn: {
    dataType: 3,
    categoryId: '6',
    name: ['Air conditioning', '空调'],
    funNo: 'switch',
    funVal: 'true',
    funValName: ['On', '开'],
  },
  coolingOff: {
    dataType: 3,
    categoryId: '6',
    name: ['Air conditioning', '空调'],
    funNo: 'switch',
    funVal: 'false',
    funValName: ['Off', '关'],
  },
  lightGoesOn: {
    dataType: 1,
    categoryId: '10',
    name: ['Leading light', '主灯'],
    funNo: 'switch',
    funVal: 'true',
    funValName: ['On', '开'],
  },
} satisfies Record<string, Slot>;

/** Its first slot must be filled. With `at`, minutes from midnight, it runs every day. */
type Template = { tempId: string; title: Words; desc: Words; icon: string; manual: boolean; slots: (keyof typeof slots)[]; at?: number };

/** The user only assigns devices to these. */
export const recommended: Template[] = [
  {
    tempId: '101',
    title: ['Coming home', '回家'],
    desc: ['Lights and air on', '打开灯光和空调'],
    icon: 'athome',
    manual: true,
    slots: ['lightsOn', 'coolingOn'],
  },
  {
    tempId: '102',
    title: ['Leaving', '离家'],
    desc: ['Everything off', '关闭灯光和空调'],
    icon: 'goout',
    manual: true,
    slots: ['lightsOff', 'coolingOff'],
  },
  {
    tempId: '103',
    title: ['Film night', '观影'],
    desc: ['Low light, curtains closed', '调暗灯光，关闭窗帘'],
    icon: 'cinema',
    manual: true,
    slots: ['lightsLow', 'curtainsShut'],
  },
  {
    tempId: '106',
    title: ['Good morning', '早安'],
    desc: ['Curtains open, lights on', '打开窗帘和灯光'],
    icon: 'morning',
    manual: true,
    slots: ['curtainsOpen', 'lightsOn'],
  },
  {
    tempId: '107',
    title: ['Dinner', '晚餐'],
    desc: ['Low light', '调暗灯光'],
    icon: 'dinner',
    manual: true,
    slots: ['lightsLow'],
  },
  {
    tempId: '108',
    title: ['Bedtime', '就寝'],
    desc: ['Lights off, curtains closed', '关闭灯光和窗帘'],
    icon: 'sleepdown',
    manual: true,
    slots: ['lightsOff', 'curtainsShut'],
  },
  {
    tempId: '109',
    title: ['Hot day', '炎热天气'],
    desc: ['Air on, curtains closed', '打开空调，关闭窗帘'],
    icon: 'scene_cold',
    manual: true,
    slots: ['coolingOn', 'curtainsShut'],
  },
  {
    tempId: '104',
    title: ['Wake with the day', '晨起'],
    desc: ['Curtains open at 7:00', '7:00 打开窗帘'],
    icon: 'morning',
    manual: false,
    slots: ['curtainsOpen'],
    at: 420,
  },
  {
    tempId: '105',
    title: ['Lights together', '灯光联动'],
    desc: ['One light brings on others', '一盏灯带动其他灯'],
    icon: 'bright',
    manual: false,
    slots: ['lightGoesOn', 'lightsOn'],
  },
];

/** These open the editor with an empty scene of their kind. */
export const kinds: { tempId: string; sceneType: number; icon: string; title: Words; desc: Words }[] = [
  {
    tempId: '1',
    sceneType: SceneType.default,
    icon: 'scene_control_device',
    title: ['Scene', '普通场景'],
    desc: ['Several actions at once', '同时执行多个动作'],
  },
  {
    tempId: '2',
    sceneType: SceneType.loop,
    icon: 'scene_action_loop',
    title: ['Loop', '循环场景'],
    desc: ['Actions that repeat', '重复执行动作'],
  },
  {
    tempId: '3',
    sceneType: SceneType.switch,
    icon: 'scene_action_switch',
    title: ['Switch', '切换场景'],
    desc: ['The next action with each tap', '每次点击执行下一个动作'],
  },
  {
    tempId: '9',
    sceneType: SceneType.multi,
    icon: 'scene_multi_state',
    title: ['Several states', '多状态场景'],
    desc: ['Actions that depend on the moment', '按条件执行不同动作'],
  },
  {
    tempId: '10',
    sceneType: SceneType.gateway,
    icon: 'scene_local',
    title: ['Local scene', '本地场景'],
    desc: ['Runs on the gateway, also without the internet', '由网关执行，断网也可用'],
  },
];

const daily = (minutes: number): SceneTimeItem => ({
  uuid: '',
  valType: 0,
  timeLimit: String(minutes * 60_000),
  timeType: '0',
  startTimeType: true,
  repeatType: 1,
  timeStatus: 1,
});

export function templateFormOf({ title, icon, manual, at, slots: keys }: Template, { say }: Context): SceneTemplateForm {
  const dataList = keys.map((dataKey, index): SceneTemplateRow => {
    const { dataType, categoryId, name, funNo, funVal, funValName } = slots[dataKey];
    const requiredStatus = index === 0 ? 1 : 0;
    return {
      detail: {
        dataKey,
        dataType,
        dataTag: 1,
        requiredStatus,
        name: say(...name),
        funNo,
        funNoName: say(...funNames[funNo]),
        funVal,
        funValName: say(...funValName),
      },
      categoryName: say(...name),
      parentCategoryId: categoryId,
    };
  });
  return {
    tempName: say(...title),
    iconIndex: icon,
    clientClick: manual ? 1 : 0,
    statusCheckType: 1,
    dataList,
    timeList: at ? [daily(at)] : [],
  };
}
