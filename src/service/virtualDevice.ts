import { get, is, json } from './row';

export const virtualDevice = {
  getVirtualDeviceTypeList: get('/virtualDevice/getVirtualDeviceTypeList'),
  getVirtualDeviceList: get('/virtualDevice/getVirtualDeviceList', 'typeId'),
  getVirtualGroupDeviceForm: get('/virtualDevice/getVirtualGroupDeviceForm', 'typeId deviceId'),
  addOrUpdateVirtualGroupDevice: json('/virtualDevice/addOrUpdateVirtualGroupDevice', '', { body: is<unknown> }),
  getVirtualFunMapDeviceForm: get('/virtualDevice/getVirtualFunMapDeviceForm', 'typeId deviceId'),
  addOrUpdateVirtualFunMapDevice: json('/virtualDevice/addOrUpdateVirtualFunMapDevice', '', { body: is<unknown> }),
  getVirtualGroupDeviceSelectList: get('/virtualDevice/getVirtualGroupDeviceSelectList', 'typeId'),
  getVirtualFunMapDeviceSelectList: get('/virtualDevice/getVirtualFunMapDeviceSelectList', 'typeId fun'),
  getVirtualFunMapByFun: get('/virtualDevice/getVirtualFunMapByFun', 'deviceId fun'),
};
