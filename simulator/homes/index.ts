import { demoAccounts } from '../accounts';
import { hashPassword } from '../cloud/passwords';
import { newId, type Home, type World } from '../world';
import { empty } from './empty';
import { family } from './family';
import type { HomePlan } from './plan';
import { villa } from './villa';

export function buildHome(world: World, plan: HomePlan): Home {
  const { floors, ...facts } = structuredClone(plan);
  return {
    ...facts,
    forbidDebug: false,
    floors: floors.map(({ name, rooms }) => ({
      structId: newId(world),
      structName: name,
      rooms: rooms.map((structName) => ({ structId: newId(world), structName })),
    })),
    devices: [],
    scenes: [],
    favourites: [],
    stamps: { device: Date.now(), scene: Date.now() },
  };
}

/** A fresh world, the same at each start. It shares nothing with another one. */
export function makeWorld(): World {
  const world: World = { lastId: 10_000, accounts: [], homes: [], sessions: [], codes: [], tickets: [], invitations: [], files: [] };
  world.accounts = demoAccounts.map(({ phone, password, ...account }) => ({
    ...account,
    tel: phone,
    passwordHash: hashPassword(password),
    bound: {},
  }));
  world.homes = [family, villa, empty].map((plan) => buildHome(world, plan));
  return world;
}
