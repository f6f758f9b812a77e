import { lamp, relay, type Examples } from './example';

export const virtualDevice: Examples<'virtualDevice'> = {
  getVirtualDeviceTypeList: { list: [{ typeId: '1', typeName: 'Light group', canAdd: true, typeTag: 1 }] },
  getVirtualDeviceList: [{ uuid: '871', name: 'All downlights' }],
  getVirtualGroupDeviceForm: { deviceName: 'All downlights', structId: '', structName: '', childDevices: [lamp] },
  getVirtualFunMapDeviceForm: { deviceName: 'Garden pump', structId: '', structName: '' },
  getVirtualGroupDeviceSelectList: { list: [lamp] },
  getVirtualFunMapDeviceSelectList: { list: [relay] },
  getVirtualFunMapByFun: { switch: 'Switch' },
};
