import { get, is, json } from './row';

export const virtualSensor = {
  getVirtualSensorForm: get('/virtualSensor/getVirtualSensorForm', 'deviceId', { result: 'reply' }),
  saveVirtualSensor: json('/virtualSensor/saveVirtualSensor', '', { result: 'reply', body: is<unknown> }),
  getVirtualSensorSelectDeviceList: get('/virtualSensor/getVirtualSensorSelectDeviceList', 'installType deviceId', { result: 'reply' }),
};
