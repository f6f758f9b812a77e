import { lamp, type Examples } from './example';

export const akuvox: Examples<'akuvox'> = {
  getAkuvoxSipDTO: {
    user_sip: '6001',
    display_name: 'Linden House',
    sip_passwd: '',
    sip_server: 'sip.intercom.example:5070',
    rtsp_server: 'rtsp.intercom.example',
    trans_type: 0,
  },
  getAkuvoxDeviceUnit: { sip: '6002', location: 'Front door' },
  getRotateMapList: { list: [{ akuvoxKey: '1', mapKey: lamp.uuid }] },
  getAkuvoxConfigDTO: { showNameConfig: true, netSwitchList: [{ key: '1', name: 'Gate' }] },
  getAkuvoxAuthDTO: {
    needAuth: false,
    canAuth: true,
    lst: [{ uuid: 'door-1', name: 'Front door' }],
    familyUsers: [{ familyUserId: '1', bindMemberId: '1001', admin: true }],
    members: { '1001': 'Mara' },
  },
  getTempKeyList: [],
};
