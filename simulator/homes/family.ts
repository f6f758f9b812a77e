import { demoAccounts } from '../accounts';
import { familyDevices } from './familyDevices';
import { familyScenes } from './familyScenes';
import type { HomePlan } from './plan';

const [mara, jonas] = demoAccounts;

/** The everyday home, shared by both demo accounts. */
export const family: HomePlan = {
  homeId: '2001',
  homeName: 'Maple House',
  cityId: '330106',
  cityName: 'Hangzhou·Xihu',
  ownerId: mara.memberId,
  members: [
    { memberId: mara.memberId, authLevel: 1, joinDate: '2024-03-09' },
    { memberId: jonas.memberId, authLevel: 0, joinDate: '2024-04-21' },
  ],
  floors: [
    { name: 'Ground floor', rooms: ['Living room', 'Kitchen', 'Hall', 'Bathroom'] },
    { name: 'Upstairs', rooms: ['Bedroom', 'Study', 'Bathroom'] },
    { name: 'Attic', rooms: [] },
  ],
  devices: familyDevices,
  scenes: familyScenes,
  // prettier-ignore
  favourites: [
    'Good night', 'Read', 'Wake up', 'Leave home', 'Floor lamp', 'Reading light', 'Dining light', 'Fresh air', 'Air conditioner',
    'Floor heating', 'Curtains', 'Blinds', 'Kitchen speaker', 'Bedside lamp', 'Wall light', 'Alarm', 'Front door', 'Bedroom', 'Air quality',
  ],
};
