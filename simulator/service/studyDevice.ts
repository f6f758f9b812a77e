import type { LearnedFunction } from '#/service/studyDevice';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf } from '../cloud/things';
import { stateOf } from '../state';
import { now, type Device } from '../world';

const LEARNING_MS = 5000;

type Key = Required<LearnedFunction> & { learnsAt?: number };

const keysOf = stateOf((_remote: Device) => ({
  last: 2,
  list: [
    { funName: 'Power', funNo: 'study', funVal: '1', valStatus: 1 },
    { funName: 'Fan speed', funNo: 'study', funVal: '2', valStatus: 0 },
  ] as Key[],
}));

const keyIn = (device: Device, funVal: unknown) =>
  keysOf(device).list.find((key) => key.funVal === String(funVal)) ?? refuse('This function does not exist.', '功能不存在');

function named(device: Device, funName: unknown, funVal: unknown) {
  const keys = keysOf(device);
  const key = funVal ? keyIn(device, funVal) : { funName: '', funNo: 'study', funVal: String(++keys.last), valStatus: 0 };
  if (!funVal) keys.list.push(key);
  key.funName = nameOf(funName);
  return key;
}

/** A learning remote catches the signal after five seconds. One that is offline never does. */
export const studyDevice: Handlers<'studyDevice'> = {
  getCommonFunList: ({ deviceId }, { home }) => ({ list: keysOf(deviceOf(home, deviceId)).list, canAdd: true }),

  getCommonFunUnit({ deviceId, funVal }, { home, world }) {
    const device = deviceOf(home, deviceId);
    const key = keyIn(device, funVal);
    if (device.online && key.learnsAt && now(world) >= key.learnsAt) Object.assign(key, { valStatus: 1, learnsAt: undefined });
    return key;
  },

  studyCommonFun({ deviceId, funName, funVal }, context) {
    const key = named(deviceOf(managedHome(context), deviceId), funName, funVal);
    Object.assign(key, { valStatus: 0, learnsAt: now(context.world) + LEARNING_MS });
    return { funVal: key.funVal };
  },

  saveCommonFun: ({ deviceId, funName, funVal }, context) => ({
    funVal: named(deviceOf(managedHome(context), deviceId), funName, funVal).funVal,
  }),

  delCommonFun({ deviceId, funVal }, context) {
    const keys = keysOf(deviceOf(managedHome(context), deviceId));
    keys.list = keys.list.filter((key) => key.funVal !== String(funVal));
  },
};
