import { sensor, type Examples } from './example';

export const virtualSensor: Examples<'virtualSensor'> = {
  getVirtualSensorForm: { deviceName: 'Indoor climate' },
  getVirtualSensorSelectDeviceList: { list: [sensor] },
};
