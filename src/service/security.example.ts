import { sensor, type Examples } from './example';

export const security: Examples<'security'> = {
  getSecurityDTO: { timeMap: { '1': { confirmDefendTime: 30 } } },
  getSecurityForm: {},
  getSecuritySelectDeviceList: { lst: [sensor] },
  getSecurityAlarmInfo: { time: '2025-06-02 03:12', alarmInfo: 'The terrace door was opened.' },
};
