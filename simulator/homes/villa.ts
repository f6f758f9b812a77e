import { demoAccounts } from '../accounts';
import { manyDevices } from './many';
import type { HomePlan } from './plan';

const [mara] = demoAccounts;

const floors = [
  { name: 'Basement', rooms: ['Cinema', 'Gym', 'Wine cellar', 'Garage'] },
  { name: 'Ground floor', rooms: ['Hall', 'Living room', 'Dining room', 'Kitchen', 'Terrace', 'Garden'] },
  { name: 'First floor', rooms: ['Main bedroom', 'Dressing room', 'Bathroom', 'Nursery', 'Guest room'] },
  { name: 'Second floor', rooms: ['Library', 'Studio', 'Roof terrace'] },
];
const devices = manyDevices(
  250,
  floors.flatMap(({ rooms }) => rooms),
);
const lights = devices.filter(([, kind]) => kind.endsWith('light'));

/** The large home, for trying long lists. */
export const villa: HomePlan = {
  homeId: '2002',
  homeName: 'Lakeside Villa',
  cityId: '320506',
  cityName: 'Suzhou·Wuzhong',
  ownerId: mara.memberId,
  members: [{ memberId: mara.memberId, authLevel: 1, joinDate: '2024-08-17' }],
  floors,
  devices,
  scenes: [
    { name: 'All lights off', icon: 'sleepdown', room: 'Hall', does: lights.map(([name]) => [name, 'switch', 'false']) },
    { name: 'All lights on', icon: 'bright', room: 'Hall', does: lights.map(([name]) => [name, 'switch', 'true']) },
  ],
  favourites: ['All lights off', 'All lights on', ...devices.slice(0, 60).map(([name]) => name)],
};
