import type { Examples } from './example';

export const akuvox: Examples<'akuvox'> = {
  getAkuvoxAuthDTO: {
    needAuth: false,
    canAuth: true,
    lst: [{ uuid: 'door-1', name: 'Front door' }],
    familyUsers: [{ familyUserId: '1', bindMemberId: '1001', admin: true }],
    members: { '1001': 'Mara' },
  },
};
