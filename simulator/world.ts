import { randomBytes } from 'node:crypto';
import type { CoopAuthUser } from '#/service/voice';

/** All that the simulated service knows, as plain data. Tests may read and change it. */
export type World = {
  lastId: number;
  accounts: Account[];
  homes: Home[];
  sessions: Session[];
  /** The codes that were sent and not yet used, newest last. */
  codes: Code[];
  tickets: Ticket[];
  invitations: Invitation[];
  files: StoredFile[];
};

export type Provider = 'wechat' | 'apple';

export type Account = {
  memberId: string;
  nickName: string;
  tel?: string;
  email?: string;
  passwordHash: string;
  avatarId?: string;
  /** Who the account is at WeChat and at Apple. */
  bound: Partial<Record<Provider, string>>;
  expMode?: boolean;
  /** Accounts at voice platforms that may act for this one. */
  coopUsers?: CoopAuthUser[];
};

export type Membership = { memberId: string; authLevel: 0 | 1; joinDate: string; remarkName?: string };
export type Room = { structId: string; structName: string };
export type Floor = { structId: string; structName: string; rooms: Room[] };
export type Device = { deviceId: string };

export type Home = {
  homeId: string;
  homeName: string;
  cityId: string;
  cityName: string;
  ownerId: string;
  forbidDebug: boolean;
  members: Membership[];
  floors: Floor[];
  devices: Device[];
};

/** The production service and the test service show one world, but neither takes the other's tokens. */
export const services = ['app', 'test'] as const;
export type Service = (typeof services)[number];
export type Session = { token: string; memberId: string; service: Service };

/** `to` is a phone number or an e-mail address. */
export type Code = { to: string; code: string; purpose: 'signIn' | 'reset'; expires: number; wrongTries: number };

/** Stands for a WeChat or Apple user, once: as WeChat's authorisation code, or as the `bindId` of a sign-in. */
export type Ticket = { ticket: string; use: 'authorize' | 'bind'; provider: Provider; user: string; expires: number };

/** With `to` it waits for that member's answer; without, anybody who has its id may join until it expires. */
export type Invitation = { shareId: string; homeId: string; from: string; to?: string; authLevel: 0 | 1; expires: number };

export type StoredFile = { fileId: string; type: string; base64: string };

export const newId = (world: World) => String(++world.lastId);

/** An id that nobody can guess. */
export const newSecret = () => randomBytes(16).toString('hex');

export const inMinutes = (minutes: number) => Date.now() + minutes * 60_000;

export const today = () => new Date().toISOString().slice(0, 10);

export const accountNamed = (world: World, name: string) =>
  world.accounts.find(({ tel, email }) => tel === name || email === name.toLowerCase());

export const membershipOf = (home: Home, memberId: string) => home.members.find((member) => member.memberId === memberId);

export const homesOf = (world: World, { memberId }: Account) => world.homes.filter((home) => membershipOf(home, memberId));

export const roomsOf = (home: Home) => home.floors.flatMap((floor) => floor.rooms);

/** Takes a member out of a home, and with them the invitations that they gave. */
export function leaveHome(world: World, home: Home, memberId: string) {
  home.members = home.members.filter((member) => member.memberId !== memberId);
  world.invitations = world.invitations.filter(({ homeId, from }) => homeId !== home.homeId || from !== memberId);
}

export function removeHome(world: World, home: Home) {
  world.homes = world.homes.filter((each) => each !== home);
  world.invitations = world.invitations.filter(({ homeId }) => homeId !== home.homeId);
}
