import { sensor, type Examples } from './example';

export const security: Examples<'security'> = {
  getSecurityForm: {},
  getSecuritySelectDeviceList: { list: [sensor] },
};
