import { demoAccounts } from '../accounts';
import { familyDevices } from './familyDevices';
import { familyScenes } from './familyScenes';
import type { HomePlan } from './plan';

const [mara, jonas] = demoAccounts;

/** Only three, so that a light which imports them keeps the usual ones in its other slots. */
const lightPresets = [
  { type: 'temp', temp: 2700, bright: 20, hasBright: true, btnName: 'Night' },
  { type: 'temp', temp: 3200, bright: 60, hasBright: true, btnName: 'Dinner' },
  { type: 'temp', temp: 4400, bright: 100, hasBright: false, btnName: 'Work' },
];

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
    { name: 'Ground floor', rooms: ['Lounge', 'Kitchen', 'Hall', 'Bathroom'] },
    { name: 'Upstairs', rooms: ['Bedroom', 'Study', 'Bathroom'] },
    { name: 'Attic', rooms: [] },
  ],
  devices: familyDevices,
  scenes: familyScenes,
  configs: [{ id: '2101', homeId: '2001', memberId: mara.memberId, type: 1, deviceConfig: JSON.stringify(lightPresets) }],
  // prettier-ignore
  favourites: [
    'Good night', 'Read', 'Wake up', 'Leave home', 'Floor lamp', 'Reading light', 'Dining light', 'Fresh air', 'Air conditioner',
    'Floor heating', 'Curtains', 'Blinds', 'Speaker', 'Bedside lamp', 'Wall light', 'Alarm', 'Front door', 'Bedroom', 'Air quality',
  ],
};
