import { demoAccounts } from '../accounts';
import { hashPassword } from '../cloud/passwords';
import type { World } from '../world';
import { buildHome } from './build';
import { empty } from './empty';
import { family } from './family';
import { mill } from './mill';
import { villa } from './villa';

/** A fresh world, the same at each start. It shares nothing with another one. */
export function makeWorld(): World {
  const world: World = {
    lastId: 10_000,
    clockOffset: 0,
    accounts: [],
    homes: [],
    sessions: [],
    codes: [],
    tickets: [],
    invitations: [],
    files: [],
    weather: { sky: 'cloud', daylight: 'clock', temp: 9, humidity: 62, aqi: 28 },
    quirks: new Set(),
  };
  world.accounts = demoAccounts.map(({ phone, password, ...account }) => ({
    ...account,
    tel: phone,
    passwordHash: hashPassword(password),
    bound: {},
  }));
  world.homes = [family, villa, empty, mill].map((plan) => buildHome(world, plan));
  return world;
}
