import type { HeaterTimer } from '#/service/kavra';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf } from '../cloud/things';
import { reportProgress } from '../device/control';
import { mayBeLate } from '../quirks/device';
import { stateOf } from '../state';
import type { Device } from '../world';

const SLOTS = 5;

const emptySlot = (timerNumber: number): HeaterTimer => ({
  timerNumber,
  enable: false,
  repeatDays: Array.from({ length: 7 }, () => false),
  startTimeHour: 0,
  startTimeMin: 0,
  endTimeHour: 0,
  endTimeMin: 0,
});

/** A heater has a fixed number of slots, counted from 1. One from midnight to midnight is empty. */
const timersOf = stateOf((_device: Device) =>
  Array.from({ length: SLOTS }, (_, index): HeaterTimer =>
    index === 0
      ? {
          ...emptySlot(1),
          enable: true,
          repeatDays: [true, true, true, true, true, false, false],
          startTimeHour: 6,
          startTimeMin: 30,
          endTimeHour: 8,
        }
      : emptySlot(index + 1),
  ),
);

export const kavra: Handlers<'kavra'> = {
  getCurrentStatus({ deviceId }, { home, ...simulation }) {
    const device = deviceOf(home, deviceId);
    reportProgress(simulation, home, device);
    const [work_hour, work_minute, work_second] = [device.values.work_hour, device.values.work_minute, device.values.work_second].map(
      Number,
    );
    return { work_hour, work_minute, work_second };
  },

  getAllProp({ deviceId }, { home }) {
    return deviceOf(home, deviceId).values;
  },

  queryTimedConfig({ deviceId }, { home }) {
    return timersOf(deviceOf(home, deviceId));
  },

  setTimedConfig({ deviceId, operation, config }, context) {
    const timers = timersOf(deviceOf(context.home, deviceId));
    const { timerNumber } = Object(config) as HeaterTimer;
    const index = timers.findIndex((timer) => timer.timerNumber === timerNumber);
    if (index < 0) refuse('The heater has no such timer.', '热水器没有该定时');
    mayBeLate(context, 'lateCloud', () => (timers[index] = Number(operation) === 2 ? emptySlot(timerNumber) : (config as HeaterTimer)));
  },
};
