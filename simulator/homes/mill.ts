import { demoAccounts } from '../accounts';
import type { HomePlan } from './plan';

const [, , lena, noor] = demoAccounts;

/** A home whose administrators share the work: Lena looks after its people, and leaves its rooms to Noor. */
export const mill: HomePlan = {
  homeId: '2010',
  homeName: 'Old Mill',
  cityId: '',
  cityName: '',
  ownerId: noor.memberId,
  members: [
    { memberId: noor.memberId, authLevel: 1, joinDate: '2025-10-05' },
    { memberId: lena.memberId, authLevel: 1, manages: 'people', joinDate: '2025-11-09' },
  ],
  floors: [{ name: 'Ground floor', rooms: ['Kitchen', 'Loft'] }],
};
