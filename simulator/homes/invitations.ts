import { demoAccounts } from '../accounts';
import { inMinutes, newSecret, type World } from '../world';
import { buildHome } from './build';
import { manyDevices } from './many';

const [mara, jonas] = demoAccounts;
const WEEK_MINUTES = 7 * 24 * 60;

const homes = [
  { homeId: '2004', homeName: 'Beach Hut', rooms: ['Porch', 'Kitchen'] },
  { homeId: '2005', homeName: 'Workshop', rooms: ['Office', 'Garage'] },
];

/** Two more homes of the second account, to which it invites the first. A fresh world lacks them, for the app asks about them at every start. */
export function addInvitations(world: World) {
  for (const { homeId, homeName, rooms } of homes) {
    const devices = manyDevices(6, rooms);
    world.homes.push(
      buildHome(world, {
        homeId,
        homeName,
        cityId: '330106',
        cityName: 'Hangzhou·Xihu',
        ownerId: jonas.memberId,
        members: [{ memberId: jonas.memberId, authLevel: 1, joinDate: '2025-06-14' }],
        floors: [{ name: 'Ground floor', rooms }],
        devices,
        favourites: devices.map(([name]) => name),
      }),
    );
    world.invitations.push({
      shareId: newSecret(),
      homeId,
      from: jonas.memberId,
      to: mara.memberId,
      authLevel: 0,
      expires: inMinutes(world, WEEK_MINUTES),
    });
  }
}
