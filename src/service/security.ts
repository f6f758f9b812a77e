import { form, get, is, json } from './row';

/** `confirmDefendTime` is the exit delay in seconds. */
export type SecurityRecord = { timeMap?: Record<string, { confirmDefendTime?: number }> };

export const security = {
  getSecurityDTO: get('/security/getSecurityDTO', 'deviceId', { cache: 'getSecurityDTO', answer: is<SecurityRecord> }),
  getSecurityForm: get('/security/getSecurityForm', 'deviceId', { result: 'reply' }),
  saveSecurity: json('/security/saveSecurity', '', { result: 'reply', body: is<unknown> }),
  getSecuritySelectDeviceList: get('/security/getSecuritySelectDeviceList', 'mode deviceId', { result: 'reply' }),
  getSecurityAlarmInfo: get('/security/getSecurityAlarmInfo', 'deviceId', {
    result: 'reply',
    answer: is<{ time?: string; alarmInfo?: string }>,
  }),
  syncTime: form('/security/syncTime', 'deviceId', { result: 'reply' }),
};
