import { textNow } from '#/locales/text';
import type { SceneConditionItem, SceneResultItem, SceneSubState, SceneTarget, SceneTimeItem, SceneVariable } from '#/service/ai.types';
import { ConditionType, DelayTypeEnum, ResultTypeEnum, VARIABLE_KEY } from './enums';

export const VARIABLE_ICON = 'scene_action_variable';

const unset = { uuid: '', funNo: '', funNoName: '', funVal: '', funValName: '' };
const blankAction = { ...unset, delayType: DelayTypeEnum.BeginFirstStart, delayTime: 0, waitResult: 0 };

export const newCondition = (conditionType: number, { uuid, key, name, desc, iconIndex }: SceneTarget): SceneConditionItem => ({
  ...unset,
  compareType: 0,
  conditionType,
  conditionId: uuid,
  conditionKey: key,
  name,
  desc,
  iconIndex,
});

export const newAction = (resultType: number, { uuid, key, name, desc, iconIndex }: SceneTarget, sort: number): SceneResultItem => ({
  ...blankAction,
  resultType,
  resultId: uuid,
  resultKey: key,
  name,
  desc,
  iconIndex,
  sort,
});

/** The function of a scene action where the user has no choice. */
export const runsScene = () => ({ funNo: '1', funNoName: textNow('execute'), funVal: '1', funValName: textNow('yes') });

/** What the type picker answers. */
export type PickedItem =
  | { kind: 'targets'; /** A `ConditionType` or `ResultTypeEnum`. */ type: number; targets: SceneTarget[] }
  | { kind: MessageKind; item: Partial<SceneResultItem> }
  | { kind: 'time'; entry: SceneTimeItem }
  | { kind: 'weather'; choice: WeatherChoice }
  | { kind: 'variable'; variable: SceneVariable }
  | { kind: 'capture'; capture: Capture };

export type Picked<Kind> = Extract<PickedItem, { kind: Kind }>;

/** A template that the service fills with the rooms' devices, as they are now. */
export type Capture = { tempId: string; /** Joined by commas, as are the rooms. */ categoryIds?: string; structIds: string };

export type WeatherChoice = { compareType: number; funNo: string; funNoName: string; funVal: string; funValName: string };

export const newWeatherCondition = (choice: WeatherChoice, homeId: string): SceneConditionItem => ({
  ...newCondition(ConditionType.Weather, { uuid: homeId, key: '', name: choice.funNoName, desc: '', iconIndex: 'scene_weather' }),
  ...choice,
});

const asTarget = ({ uuid, name }: SceneVariable): SceneTarget => ({ uuid, name, key: VARIABLE_KEY, desc: '', iconIndex: VARIABLE_ICON });

export const newVariableCondition = (variable: SceneVariable): SceneConditionItem => ({
  ...newCondition(ConditionType.Device, asTarget(variable)),
  varType: variable.varType,
  logicDistributedTaskTag: 0,
  resultId: variable.uuid,
});

export const newVariableAction = (variable: SceneVariable): SceneResultItem => ({
  ...newAction(ResultTypeEnum.Device, asTarget(variable), 0),
  varType: variable.varType,
});

export const messageKinds = {
  notice: { resultType: ResultTypeEnum.NoticeMsg, iconIndex: 'scene_send_notification', name: 'send', funNoName: 'notification' },
  phone: { resultType: ResultTypeEnum.PhoneMsg, iconIndex: 'func_phone', name: 'call', funNoName: 'call' },
} as const;

/** Also the action's `funNo`. */
export type MessageKind = keyof typeof messageKinds;

/** What the screen of a notice or phone call changes. */
export const messageFields = (kind: MessageKind, { name, desc, funVal = '' }: Partial<SceneResultItem>) => ({
  name: name || textNow(messageKinds[kind].name),
  desc,
  funVal,
});

export function newMessageAction(kind: MessageKind, item: Partial<SceneResultItem>, sort: number): SceneResultItem {
  const { resultType, iconIndex, funNoName } = messageKinds[kind];
  return {
    ...blankAction,
    ...messageFields(kind, item),
    resultType,
    iconIndex,
    resultKey: item.resultKey,
    resultId: item.resultId || 'sendNotice',
    funNo: kind,
    funNoName: textNow(funNoName),
    funValName: textNow('modify'),
    sort,
  };
}

export const newSubState = (): SceneSubState => ({
  sceneId: '',
  showType: 0,
  statusCheckType: 1,
  statusList: [],
  timeList: [],
  resultList: [],
});
