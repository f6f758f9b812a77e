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

function addHomeOfJonas(world: World, { homeId, homeName, rooms }: (typeof homes)[number]) {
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
}

function invite(world: World, homeId: string, minutes: number, to?: string) {
  const shareId = newSecret();
  world.invitations.push({ shareId, homeId, from: jonas.memberId, to, authLevel: 0, expires: inMinutes(world, minutes) });
  return shareId;
}

/** Two more homes of the second account, to which it invites somebody. A fresh world lacks them, for the app asks about them at every start. */
export function addInvitations(world: World, invited: string = mara.memberId) {
  for (const home of homes) {
    addHomeOfJonas(world, home);
    invite(world, home.homeId, WEEK_MINUTES, invited);
  }
}

/** The code of an invitation that anybody can scan. Its home is added with the first one. */
export function inviteToGardenStudio(world: World) {
  const studio = { homeId: '2019', homeName: 'Garden Studio', rooms: ['Studio', 'Kitchen'] };
  if (!world.homes.some(({ homeId }) => homeId === studio.homeId)) addHomeOfJonas(world, studio);
  return invite(world, studio.homeId, 5);
}
