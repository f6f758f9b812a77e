import { get, is, json } from './row';

/** A period in which a gas heater keeps hot water ready: one of its slots. */
export type HeaterTimer = {
  timerNumber: number;
  enable: boolean;
  /** Monday first. None of them: once, today. */
  repeatDays: readonly boolean[];
  startTimeHour: number;
  startTimeMin: number;
  endTimeHour: number;
  endTimeMin: number;
  targetTemperature?: number;
  exist?: boolean;
};

type OvenTime = { work_hour?: number; work_minute?: number; work_second?: number };

export const kavra = {
  getCurrentStatus: get('/kavra/statusQuery', 'deviceId', { answer: is<OvenTime> }),
  queryTimedConfig: get('/kavra/queryTimedConfig', 'deviceId number', { cache: 'queryTimedConfig', answer: is<Partial<HeaterTimer>[]> }),
  setTimedConfig: json('/kavra/setTimedConfig', 'deviceId operation config', { changes: 'timers' }),
  getAllProp: get('/kavra/getAllProp', 'deviceId'),
};
