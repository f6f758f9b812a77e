import { lamp, type Examples } from './example';

export const akuvox: Examples<'akuvox'> = {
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
