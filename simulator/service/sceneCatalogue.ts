import type { SceneFunInfo } from '#/service/ai.types';
import type { FunEntry } from '#/service/records';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { deviceIn, roomsOf } from '../world';

const Kind = { device: '1', scene: '2', weather: '5' };
const RANGE = 4;

function infoOf(
  { funNo, funNoName = funNo, valType, funVals, minVal, maxVal, step, scale, unit }: FunEntry,
  { say }: Context,
): SceneFunInfo {
  if (Number(valType) === RANGE) return { funNo, funNoName, valType: RANGE, minVal, maxVal, step, scale, unit, lstCompareType: [0, 1, 2] };
  return {
    funNo,
    funNoName,
    valType: Number(valType),
    funVals: funVals ?? { true: say('On', '开'), false: say('Off', '关') },
    lstCompareType: [0],
  };
}

/** Only switches, choices and ranges can be picked from a list. */
const funsOf = (context: Context, deviceId: string, right: 'canRead' | 'canControl') =>
  (deviceIn(context.home, deviceId)?.funs ?? [])
    .filter((fun) => fun[right] !== false && [1, 2, RANGE].includes(Number(fun.valType)))
    .map((fun) => infoOf(fun, context));

const running = ({ say }: Context): SceneFunInfo => ({
  funNo: '1',
  funNoName: say('Run', '执行'),
  valType: 2,
  funVals: { 1: say('Yes', '是') },
});

/** What the editor may pick. The simulated home has no skills. */
export const sceneCatalogue: Handlers<'ai'> = {
  getConActSelectList({ kind, sceneId }, { home }) {
    const place = (roomId?: string) => ({
      roomId,
      structId: roomId,
      desc: roomsOf(home).find(({ structId }) => structId === roomId)?.structName,
    });
    if (kind === Kind.device)
      return {
        lst: home.devices.map(({ deviceId, name, iconIndex = '', categoryId, roomId }) => ({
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

  getConFunInfo({ kind, conditionId }, context) {
    if (kind !== Kind.weather) return { lstFun: kind === Kind.scene ? [running(context)] : funsOf(context, conditionId, 'canRead') };
    const funNoName = context.say('Temperature', '温度');
    return { lstFun: [infoOf({ funNo: 'temp', funNoName, valType: RANGE, minVal: -40, maxVal: 50, step: 1, unit: '°C' }, context)] };
  },

  getActFunInfo: ({ kind, resultId }, context) => ({
    lstFun: kind === Kind.scene ? [running(context)] : funsOf(context, resultId, 'canControl'),
  }),
};
