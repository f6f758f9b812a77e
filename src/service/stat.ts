import { get } from './row';

export const stat = {
  getDeviceFunDiffStatHourLog: get('/stat/getDeviceFunDiffStatHourLog', 'deviceId startTime endTime funNo'),
  getDeviceFunDiffStatDayLog: get('/stat/getDeviceFunDiffStatDayLog', 'deviceId startTime endTime funNo'),
  getDeviceFunDiffStatMonthLog: get('/stat/getDeviceFunDiffStatMonthLog', 'deviceId startTime endTime funNo'),
  getDeviceFunMMStatHourLog: get('/stat/getDeviceFunMMStatHourLog', 'deviceId startTime endTime funNo'),
  getDeviceFunMMStatDayLog: get('/stat/getDeviceFunMMStatDayLog', 'deviceId startTime endTime funNo'),
  getDeviceFunMMStatMonthLog: get('/stat/getDeviceFunMMStatMonthLog', 'deviceId startTime endTime funNo'),
};
