import type { SceneFunInfo } from '#/service/ai.types';
import type { FunEntry } from '#/service/records';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { skies } from '../cloud/weather';
import { callsLeft } from '../pay';
import { fadeConfig, valueFunctionsOf } from '../scene/valueFunctions';
import { isVariable, variableFun } from '../scene/variables';
import { deviceIn, roomsOf } from '../world';

const Kind = { device: '1', scene: '2', weather: '5' };
const RANGE = 4;
/** The `fromType` of a scene's actions. A condition needs something to watch. */
const ACTION = '3';

function infoOf(
  { funNo, funNoName = funNo, valType, funVals, minVal, maxVal, step, scale, unit }: FunEntry,
  { say }: Context,
): SceneFunInfo {
  const figure = (value: string | number | undefined) => (value === undefined ? undefined : Number(value));
  if (Number(valType) === RANGE) {
    const range = { minVal: figure(minVal), maxVal: figure(maxVal), step: figure(step), scale: figure(scale) };
    return { funNo, innerFunNo: funNo, funNoName, valType: RANGE, ...range, unit, lstCompareType: [0, 1, 2] };
  }
  return {
    funNo,
    innerFunNo: funNo,
    funNoName,
    valType: Number(valType),
    funVals: funVals ?? { true: say('On', '开'), false: say('Off', '关') },
    lstCompareType: [0],
  };
}

/** Only switches, choices and ranges can be picked from a list. A variable asks for the functions of its own `valueType`. */
const funsOf = (context: Context, deviceId: string, right: 'canRead' | 'canControl', valueType: string) =>
  (deviceIn(context.home, deviceId)?.funs ?? [])
    .filter((fun) => fun[right] !== false && (valueType ? [Number(valueType)] : [1, 2, RANGE]).includes(Number(fun.valType)))
    .map((fun) => infoOf(fun, context));

const running = ({ say }: Context): SceneFunInfo => ({
  funNo: '1',
  funNoName: say('Run', '执行'),
  valType: 2,
  funVals: { 1: say('Yes', '是') },
  lstCompareType: [0],
});

function weatherFuns(context: Context) {
  const { say } = context;
  const funVals = Object.fromEntries(Object.entries(skies).map(([sky, [english, chinese]]) => [sky, say(english, chinese)]));
  const funs: FunEntry[] = [
    { funNo: 'sky', funNoName: say('Weather', '天气'), valType: 2, funVals },
    { funNo: 'temp', funNoName: say('Temperature', '温度'), valType: RANGE, minVal: -40, maxVal: 50, step: 1, unit: '°C' },
    { funNo: 'humidity', funNoName: say('Humidity', '湿度'), valType: RANGE, minVal: 0, maxVal: 100, step: 5, unit: '%' },
    { funNo: 'aqi', funNoName: say('Air quality index', '空气质量指数'), valType: RANGE, minVal: 0, maxVal: 500, step: 10 },
  ];
  return funs.map((fun) => infoOf(fun, context));
}

/** What the editor may pick. The simulated home has no skills. */
export const sceneCatalogue: Handlers<'ai'> = {
  getSceneActionCategorySelectDTO: (_, { world, home }) => ({ showCall: true, callRemainNum: callsLeft(world, home) }),

  getConActSelectList({ kind, sceneId, fromType }, context) {
    const { home } = context;
    const place = (roomId?: string) => ({
      roomId,
      structId: roomId,
      desc: roomsOf(home).find(({ structId }) => structId === roomId)?.structName,
    });
    if (kind === Kind.device)
      return {
        lst: home.devices
          .filter((device) => !isVariable(device) && (fromType === ACTION || funsOf(context, device.deviceId, 'canRead', '').length > 0))
          .map(({ deviceId, name, iconIndex = '', categoryId, roomId }) => ({
            uuid: deviceId,
            name,
            iconIndex: String(iconIndex),
            categoryId,
            ...place(roomId),
          })),
      };
    const scenes = kind === Kind.scene ? home.scenes.filter((scene) => scene.sceneId !== sceneId && scene.sceneName) : [];
    return {
      lst: scenes.map((scene) => ({ uuid: scene.sceneId, name: scene.sceneName, iconIndex: scene.iconIndex, ...place(scene.structId) })),
    };
  },

  getConFunInfo({ kind, conditionId, valueType }, context) {
    if (kind === Kind.weather) return { lstFun: weatherFuns(context) };
    if (kind === Kind.scene) return { lstFun: [running(context)] };
    const device = deviceIn(context.home, conditionId);
    if (isVariable(device)) return { lstFun: [variableFun(device, context)] };
    return { lstFun: funsOf(context, conditionId, 'canRead', valueType).map((fun) => ({ ...fun, supportCheckContinueTime: true })) };
  },

  getActFunInfo({ kind, resultId, valueType }, context) {
    if (kind === Kind.scene) return { lstFun: [running(context)] };
    const device = deviceIn(context.home, resultId);
    if (isVariable(device)) return { lstFun: [variableFun(device, context)] };
    if (valueType) return { lstFun: funsOf(context, resultId, 'canRead', valueType) };
    return { lstFun: [...funsOf(context, resultId, 'canControl', ''), ...(device ? valueFunctionsOf(device, context) : [])] };
  },

  getDeviceActFunJsonConfig: (_, context) => fadeConfig(context),

  getSupportDistributeHost: (_, { home }) => ({
    list: home.devices
      .filter(({ wirelessCategoryId }) => wirelessCategoryId === 'gateway')
      .map(({ deviceId, name }) => ({ uuid: deviceId, name })),
  }),

  getSceneConditionSelectList: (_, { say }) => ({
    list: [
      {
        title: say('Variable', '变量'),
        desc: say('e.g. guests are staying', '例如：家里有客人'),
        icon: 'scene_action_variable',
        color: '#FF702B',
        route: 'VariableScreen',
      },
    ],
  }),
};
