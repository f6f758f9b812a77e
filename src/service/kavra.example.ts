import type { Examples } from './example';

export const kavra: Examples<'kavra'> = {
  getCurrentStatus: { work_hour: 0, work_minute: 25, work_second: 0 },
  queryTimedConfig: [
    {
      timerNumber: 1,
      enable: true,
      repeatDays: [true, true, true, true, true, false, false],
      startTimeHour: 6,
      startTimeMin: 30,
      endTimeHour: 8,
      endTimeMin: 0,
    },
  ],
  getAllProp: {},
};
