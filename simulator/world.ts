import { randomBytes } from 'node:crypto';
import type { SceneTimeItem } from '#/service/ai.types';
import type { Quirk } from './quirks';
import type { FunKey } from '#/service/funKey';
import type { HomeConfig } from '#/service/home';
import type { UnitRef } from '#/service/main';
import type { DeviceRecord, FunEntry, FunValues } from '#/service/records';
import type { Weather } from './cloud/weather';
import type { Timer } from './device/timers';

/** The data that all families share. Tests may read and change it. A family's own data is declared with `stateOf`. */
export type World = {
  lastId: number;
  /** How many milliseconds the simulated clock is ahead of the real one. */
  clockOffset: number;
  accounts: Account[];
  homes: Home[];
  sessions: Session[];
  /** The codes that were sent and not yet used, newest last. */
  codes: Code[];
  tickets: Ticket[];
  invitations: Invitation[];
  files: StoredFile[];
  weather: Weather;
  /** Those that are switched on. */
  quirks: Set<Quirk>;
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
};

export type Membership = {
  memberId: string;
  authLevel: 0 | 1;
  /** An administrator who manages only one of the two. */
  manages?: 'people' | 'rooms';
  joinDate: string;
  remarkName?: string;
};

/** What floors and rooms have alike. */
export type Struct = { structId: string; structName: string; propertyId?: string };

export type Pictured = {
  /** A built-in background, or one of `images`. */
  bgIndex?: string;
  bgFileId?: string;
  images?: string[];
};

export type CategorySettings = Pictured & { roomOrder?: string[]; deviceOrder?: string[] };

export type Room = Struct &
  Pictured & {
    /** The orders that the user chose. What they lack comes last. */
    deviceOrder?: string[];
    sceneOrder?: string[];
    categoryOrder?: string[];
  };

export type Floor = Struct & { rooms: Room[] };

/** The fields of a record that the service hands on as it holds them. */
export type Traits = Omit<DeviceRecord, 'uuid' | 'desc' | 'roomName' | 'funList' | 'mapFunValShowNames' | 'properties'>;

/** What a lock keeps to itself. A `jammed` one takes every order and never opens. */
export type Door = { password?: string; canClose?: boolean; jammed?: boolean };

/** How a device answers a command that it has to confirm. Whatever its `manner`, it refuses to take the property `refusedKey`. */
export type Commands = {
  manner?: 'fine' | 'slow' | 'refuses' | 'silent';
  refusedKey?: string;
  /** How long it takes, in place of the echo's delay. */
  delayMs?: number;
};

export type Fun = FunEntry & { funNo: FunKey };

export type Device = Traits & {
  deviceId: string;
  name: string;
  pageType: string;
  online: boolean;
  funs: readonly Fun[];
  values: FunValues;
  /** What it remembers and never reports, such as where a curtain is heading. */
  inner: Record<string, number>;
  properties: Record<string, string>;
  /** The serial number of a device that joined over Bluetooth. */
  serial?: string;
  door?: Door;
  commands?: Commands;
  aliases?: string[];
  /** By function: the values that its owner has chosen to be offered, and what they are called. */
  offered?: Record<string, Record<string, string>>;
  timers?: Timer[];
  /** The devices that its keys work, by the binding's type and key. */
  bindings?: Record<string, string[]>;
};

/** `resultType` 1 sets a function of the device `resultId`, 2 runs that scene. `delayTime` counts from the scene's start, unless `delayType` says otherwise. */
export type SceneAction = {
  uuid: string;
  resultType: number;
  resultId: string;
  funNo: string;
  funVal: string;
  delayTime: number;
  delayType?: number;
};

/** `conditionType` 1 watches the device `conditionId`, 2 that scene, 5 the weather. `compareType`: 0 equal, 1 greater, 2 less. */
export type SceneCondition = {
  uuid: string;
  conditionType: number;
  conditionId: string;
  funNo: string;
  compareType: number;
  funVal: string;
  /** For how many milliseconds it must have been true. */
  funValContinueTime?: number | null;
};

/** Actions, and when they may run. `statusCheckType`: 1 while any of `statusList` holds, 2 while all do. */
export type SceneState = {
  sceneId: string;
  statusCheckType: number;
  statusList: SceneCondition[];
  resultList: SceneAction[];
  timeList?: SceneTimeItem[];
};

/** Named as in the editor's form. */
export type Scene = SceneState & {
  sceneName: string;
  iconIndex: string;
  /** Its room or floor. */
  structId: string;
  sceneType: number;
  /** 1 is run by a tap, 0 by its triggers. */
  clientClick: number;
  sceneStatus: number;
  triggerList: SceneCondition[];
  /** The states of a group. */
  children: SceneState[];
  /** Of a loop: -1 is endless. */
  loopCount: number;
  intervalTime: number;
  /** Of a switch: a tap within this time of the last one goes on to the next action. */
  holdTime: number;
  /** The gateway that runs it. */
  netDeviceId?: string;
  hideStatus?: number;
  forbidVoice?: boolean;
  jumpUrl?: string;
  aliases?: string[];
  /** How its last run went: 1 well, 2 not all of it. */
  status?: number;
  looping?: boolean;
  lastTap?: { at: number; index: number };
};

export type Home = {
  homeId: string;
  homeName: string;
  cityId: string;
  cityName: string;
  ownerId: string;
  forbidDebug: boolean;
  members: Membership[];
  floors: Floor[];
  /** The order of the list of all rooms, once the user has set one. See `roomsInOrder`. */
  roomOrder?: string[];
  devices: Device[];
  scenes: Scene[];
  /** The cards of the owner's main page, in order. */
  favourites: UnitRef[];
  /** By member id, for those who have changed theirs. See `cloud/favourites.ts`. */
  memberFavourites?: Record<string, UnitRef[]>;
  /** The cards that members can take over for their main page. */
  suggested?: UnitRef[];
  /** By category id. */
  categories?: Record<string, CategorySettings>;
  categoryOrder?: string[];
  configs?: HomeConfig[];
  /** When either list last changed. See `changes.ts`. */
  stamps: { device: number; scene: number };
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

/** The simulated time. Use it in place of `Date.now()`, so that the operator can move it. */
export const now = (world: World) => Date.now() + world.clockOffset;

export const inMinutes = (world: World, minutes: number) => now(world) + minutes * 60_000;

export const today = (world: World) => new Date(now(world)).toISOString().slice(0, 10);

export const accountNamed = (world: World, name: string) =>
  world.accounts.find(({ tel, email }) => tel === name || email === name.toLowerCase());

export const membershipOf = (home: Home, memberId: string) => home.members.find((member) => member.memberId === memberId);

export const homesOf = (world: World, { memberId }: Pick<Account, 'memberId'>) =>
  world.homes.filter((home) => membershipOf(home, memberId));

export const roomsOf = (home: Home) => home.floors.flatMap((floor) => floor.rooms);

export const deviceIn = (home: Home, deviceId: string) => home.devices.find((device) => device.deviceId === deviceId);

export const sceneIn = (home: Home, sceneId: string) => home.scenes.find((scene) => scene.sceneId === sceneId);

/** Takes a member out of a home, and with them the invitations that they gave. */
export function leaveHome(world: World, home: Home, memberId: string) {
  home.members = home.members.filter((member) => member.memberId !== memberId);
  world.invitations = world.invitations.filter(({ homeId, from }) => homeId !== home.homeId || from !== memberId);
}

export function removeHome(world: World, home: Home) {
  world.homes = world.homes.filter((each) => each !== home);
  world.invitations = world.invitations.filter(({ homeId }) => homeId !== home.homeId);
}
