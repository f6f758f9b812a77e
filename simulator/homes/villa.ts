import { demoAccounts } from '../accounts';
import type { HomePlan } from './plan';

const [mara] = demoAccounts;

/** The large home, for trying long lists. */
export const villa: HomePlan = {
  homeId: '2002',
  homeName: 'Lakeside Villa',
  cityId: '320506',
  cityName: 'Suzhou·Wuzhong',
  ownerId: mara.memberId,
  members: [{ memberId: mara.memberId, authLevel: 1, joinDate: '2024-08-17' }],
  floors: [
    { name: 'Basement', rooms: ['Cinema', 'Gym', 'Wine cellar', 'Garage'] },
    { name: 'Ground floor', rooms: ['Hall', 'Living room', 'Dining room', 'Kitchen', 'Terrace', 'Garden'] },
    { name: 'First floor', rooms: ['Main bedroom', 'Dressing room', 'Bathroom', 'Nursery', 'Guest room'] },
    { name: 'Second floor', rooms: ['Library', 'Studio', 'Roof terrace'] },
  ],
};
