import { get, is, json } from './row';
import type { Candidate, VirtualNamed } from './shapes';

/** `mapChild` has the entrance devices under "1", the indoor ones under "2". The times are in seconds. */
export type VirtualSensorForm = VirtualNamed & { mapChild?: Record<string, Candidate[]>; entryTime?: number; existTime?: number };

export const virtualSensor = {
  getVirtualSensorForm: get('/virtualSensor/getVirtualSensorForm', 'deviceId', { result: 'reply', answer: is<VirtualSensorForm> }),
  saveVirtualSensor: json('/virtualSensor/saveVirtualSensor', '', { result: 'reply', body: is<VirtualSensorForm>, changes: 'devices' }),
  getVirtualSensorSelectDeviceList: get('/virtualSensor/getVirtualSensorSelectDeviceList', 'installType deviceId', {
    result: 'reply',
    answer: is<{ list?: Candidate[] }>,
  }),
};
