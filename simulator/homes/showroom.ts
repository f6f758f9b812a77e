import { demoAccounts } from '../accounts';
import { deviceFamilies, kindsOf, type DeviceFamily } from '../device/family';
import { spoken } from '../device/make';
import type { Simulation } from '../simulation';
import type { Home } from '../world';
import { buildHome } from './build';
import type { DevicePlan } from './plan';

const [{ memberId }] = demoAccounts;

/** One device of each kind, named after its page type, and the family's variants. */
export const showroomDevices = (family: DeviceFamily): DevicePlan[] => [
  ...kindsOf(family).map((kind): DevicePlan => [spoken(kind), kind, family.name, family.kinds[kind]?.showroom]),
  ...(family.variants ?? []).map(([name, kind, variant]): DevicePlan => [name, kind, family.name, variant]),
];

/** Gives the first account a home with a room for each family of devices. `npm start` has it; a test adds it when it needs it. */
export function addShowroom({ world, journal }: Simulation): Home {
  const home = buildHome(world, {
    homeId: '2006',
    homeName: 'Showroom',
    cityId: '330106',
    cityName: 'Hangzhou·Xihu',
    ownerId: memberId,
    members: [{ memberId, authLevel: 1, joinDate: '2025-12-01' }],
    floors: [{ name: 'Ground floor', rooms: deviceFamilies.map(({ name }) => name) }],
    devices: deviceFamilies.flatMap(showroomDevices),
    favourites: deviceFamilies.flatMap((family) => showroomDevices(family).map(([name]) => name)),
  });
  world.homes.push(home);
  // Its devices have a past, so that their logs show rows.
  journal.lastOldId = world.lastId;
  return home;
}
