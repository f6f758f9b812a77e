import { get, is } from './row';

/** An entry for each hour, day or month. */
export type Statistics = { list: { time?: number; maxVal?: number; val?: number }[] };

export const stat = {
  getDeviceFunDiffStatHourLog: get('/stat/getDeviceFunDiffStatHourLog', 'deviceId startTime endTime funNo', { answer: is<Statistics> }),
  getDeviceFunDiffStatDayLog: get('/stat/getDeviceFunDiffStatDayLog', 'deviceId startTime endTime funNo', { answer: is<Statistics> }),
  getDeviceFunDiffStatMonthLog: get('/stat/getDeviceFunDiffStatMonthLog', 'deviceId startTime endTime funNo', { answer: is<Statistics> }),
  getDeviceFunMMStatHourLog: get('/stat/getDeviceFunMMStatHourLog', 'deviceId startTime endTime funNo', { answer: is<Statistics> }),
  getDeviceFunMMStatDayLog: get('/stat/getDeviceFunMMStatDayLog', 'deviceId startTime endTime funNo', { answer: is<Statistics> }),
  getDeviceFunMMStatMonthLog: get('/stat/getDeviceFunMMStatMonthLog', 'deviceId startTime endTime funNo', { answer: is<Statistics> }),
};
