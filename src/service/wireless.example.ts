import { lamp, relay, type Examples } from './example';

export const wireless: Examples<'wireless'> = {
  getWirelessDevices: { deviceList: [lamp], groupList: [], canAddDevice: true, canAddGroup: true, canAddHost: true, canManageNet: true },
  searchChildDevice: { id: '1' },
  searchDevicesBySn: { id: '1' },
  getGroupType4Add: { list: [{ label: 'Light group', value: '1' }] },
  addGroupDevice: { uuid: '881', cDevId: '881' },
  getChildDevices4Group: { deviceList: [lamp] },
  getChildDevices4Select: { list: [lamp] },
  getGroupDevices: { deviceList: [] },
  getGroupDevices4Select: { list: [{ uuid: '881', name: 'Downlights' }] },
  getLastNewVerInfo: { verName: '1.2.0', downUrl: 'https://firmware.example/1.2.0.bin' },
  getHostWirelessConfigInfoBySn: { moduleSn: 'HTG0001', needReverseSSID: false },
  checkHostConfigOnline: true,
  getWirelessCombineDeviceAddForm: {
    name: '',
    structId: '',
    structName: '',
    appDeviceTypes: [{ name: 'Curtain', endpointId: '1', appDeviceTypeId: '1' }],
  },
  getWirelessCombineChildDevices: { childDevices: [{ keyName: 'Open', deviceId: relay.uuid, deviceName: relay.name }] },
  getWirelessCombineChildSelectDevices: [relay],
};
