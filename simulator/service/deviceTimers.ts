import { zoneOf } from '../cloud/calendar';
import { text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf } from '../cloud/things';
import { newId, type Home } from '../world';

function timerOf(home: Home, timeId: string) {
  const timer = home.devices.flatMap(({ timers = [] }) => timers).find(({ uuid }) => uuid === timeId);
  return timer ?? refuse('This timer does not exist.', '定时不存在');
}

export const deviceTimers: Handlers<'device'> = {
  getDeviceTimeList: ({ deviceId }, { home }) => ({ timeList: deviceOf(home, deviceId).timers ?? [], canAdd: true }),

  saveDeviceTime({ body }, context) {
    const { home, world } = context;
    const device = deviceOf(home, body?.deviceId);
    if (!body.funNo || !/^-?\d+(\|-?\d+)?$/.test(body.timeLimit)) refuse('A timer needs a time and something to do.', '请设置时间和动作');
    const timer = {
      ...body,
      timeType: text(body.timeType),
      repeatDays: text(body.repeatDays),
      status: Number(body.status) || 1,
      canModify: true,
      zone: zoneOf(context),
    };
    if (!body.uuid) device.timers = [...(device.timers ?? []), { ...timer, uuid: newId(world) }];
    else Object.assign(timerOf(home, body.uuid), timer);
  },

  modifyDeviceTimeStatus({ timeId, status }, { home }) {
    timerOf(home, timeId).status = status === '1' ? 1 : 2;
  },

  delTimeScene({ timeId }, { home }) {
    const device = deviceOf(home, timerOf(home, timeId).deviceId);
    device.timers = device.timers?.filter(({ uuid }) => uuid !== timeId);
  },
};
