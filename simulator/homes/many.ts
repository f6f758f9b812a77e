import { demoAccounts } from '../accounts';
import type { Home, World } from '../world';
import { buildHome } from './build';
import type { DevicePlan } from './plan';

const lit = (bright: string) => ({ values: { switch: 'true', bright, lastbright: bright } });

/** What each room is fitted with, as far as the count goes. */
const fittings: [name: string, kind: DevicePlan[1], variant?: DevicePlan[3]][] = [
  ['ceiling light', 'templight', lit('70')],
  ['spots', 'ajustlight', { iconIndex: 'list_block_spotlight' }],
  ['curtains', 'defaulthorcurtain', { openId: 'hor1', values: { position: '40' } }],
  ['air conditioner', 'defaultaircon'],
  ['light strip', 'colorlight', { iconIndex: 'list_block_belt_light' }],
  ['wall light', 'defaultlight', { iconIndex: 'list_block_wall_light' }],
  ['floor heating', 'defaultfloorheat'],
  ['thermometer', 't_h_sensor'],
  ['lamp', 'ajustlight', { iconIndex: 'list_block_floor_light', ...lit('35') }],
  ['socket', 'commonplug'],
  ['motion sensor', 'movesensor'],
  ['speaker', 'defaultmusic'],
  ['blinds', 'defaultvercurtain'],
  ['wall switch', 'panel_4_1'],
];

/** The rooms take turns, each beginning with another fitting, so that neighbours in the list differ. */
export const manyDevices = (count: number, rooms: string[]) =>
  Array.from({ length: count }, (_, index): DevicePlan => {
    const place = index % rooms.length;
    const round = Math.floor(index / rooms.length);
    const room = rooms[place]!;
    const [name, kind, variant] = fittings[(place + round) % fittings.length]!;
    return [`${room} ${name}`, kind, room, variant];
  });

const DEVICES_IN_A_ROOM = 50;

/** For measuring: gives the first account one more home, with so many devices of ten functions each. */
export function addLargeHome(world: World, count: number): Home {
  const [{ memberId }] = demoAccounts;
  const roomOf = (index: number) => `Room ${Math.floor(index / DEVICES_IN_A_ROOM) + 1}`;
  const rooms = [...new Set(Array.from({ length: count }, (_, index) => roomOf(index)))];
  const home = buildHome(world, {
    homeId: `3${count}`,
    homeName: `${count} devices`,
    cityId: '',
    cityName: '',
    ownerId: memberId,
    members: [{ memberId, authLevel: 1, joinDate: '2025-01-01' }],
    floors: [{ name: 'Ground floor', rooms }],
    devices: Array.from({ length: count }, (_, index) => [`Fresh air ${index + 1}`, 'defaultfreshair', roomOf(index)]),
  });
  world.homes.push(home);
  return home;
}
