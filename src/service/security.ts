import { form, get, is, json } from './row';
import type { Candidate, VirtualNamed } from './shapes';

/** `confirmDefendTime` is the exit delay in seconds. */
export type SecurityRecord = { timeMap?: Record<string, { confirmDefendTime?: number }> };

/** The delays are in seconds. */
export type SecurityMode = {
  mode: string | number;
  modeName?: string;
  deviceList?: Candidate[];
  confirmDefendTime?: number;
  waitAlarmTime?: number;
};

export type SecurityForm = VirtualNamed & { modeList?: SecurityMode[] };

export const security = {
  getSecurityDTO: get('/security/getSecurityDTO', 'deviceId', { cache: 'getSecurityDTO', answer: is<SecurityRecord> }),
  getSecurityForm: get('/security/getSecurityForm', 'deviceId', { result: 'reply', answer: is<SecurityForm> }),
  saveSecurity: json('/security/saveSecurity', '', { result: 'reply', body: is<SecurityForm>, changes: ['devices', 'settings'] }),
  getSecuritySelectDeviceList: get('/security/getSecuritySelectDeviceList', 'mode deviceId', {
    result: 'reply',
    answer: is<{ list?: Candidate[] }>,
  }),
  getSecurityAlarmInfo: get('/security/getSecurityAlarmInfo', 'deviceId', {
    result: 'silent',
    answer: is<{ time?: string; alarmInfo?: string }>,
  }),
  syncTime: form('/security/syncTime', 'deviceId', { result: 'reply' }),
};
