// Shares, and the part of a home that a guest sees through one: the shared rooms, their devices of the shared categories, and scenes that
// work nothing else. `context.home` is that view already, and what is changed in it reaches the home, so handlers need not know. What
// concerns the home itself asks for the right `manager`, its floors for `rooms` and its people for `people`: no guest has these, and most
// administrators have all three. Local hosts don't know accounts, and filter nothing.
import { UnitType, type UnitRef } from '#/service/main';
import { ORIGINAL, stateOf } from '../state';
import { deviceIn, homesOf, membershipOf, now, sceneIn, type Account, type Floor, type Home, type Scene, type World } from '../world';

export type Share = {
  shareId: string;
  homeId: string;
  from: string;
  to: string;
  /** The guest's phone number or e-mail address, as it was typed. */
  tel: string;
  startTime: number;
  endTime: number;
  forever: boolean;
  /** May change the shared devices, rooms and scenes. Never the home itself, its floors or its people. */
  admin: boolean;
  floorIds: string[];
  roomIds: string[];
  categoryIds: string[];
  accepted: boolean;
};

export const sharesOf = stateOf((_world: World) => new Set<Share>());

/** A share lapses with its home, and while its giver is no administrator there. */
export function homeOfShare(world: World, { homeId, from }: Share) {
  const home = world.homes.find((each) => each.homeId === homeId);
  return home && membershipOf(home, from)?.authLevel === 1 ? home : undefined;
}

export const isRunning = (world: World, { forever, startTime, endTime }: Share) =>
  forever || (startTime <= now(world) && now(world) < endTime);

const viewed = new WeakMap<Home, Share>();

/** The share through which the caller sees this home. Undefined for a member. */
export const shareBehind = (home: Home) => viewed.get(home);

type Filters<T> = { [Key in keyof T]?: T[Key] extends (infer Item)[] ? (item: Item) => boolean : never };

/** `whole` with some of its lists filtered. Changes are written through, and leave what is filtered out in place. */
function filtered<T extends object>(whole: T, filters: Filters<T>, wrap: (key: PropertyKey, item: unknown) => unknown = (_, item) => item) {
  const filterOf = (key: PropertyKey) =>
    (Object.hasOwn(filters, key) ? Reflect.get(filters, key) : undefined) as (item: unknown) => boolean;
  const listOf = (key: PropertyKey) => Reflect.get(whole, key) as unknown[];
  return new Proxy(whole, {
    get(_, key) {
      if (key === ORIGINAL) return whole;
      if (!filterOf(key)) return Reflect.get(whole, key);
      const shown = listOf(key)
        .filter(filterOf(key))
        .map((item) => wrap(key, item));
      return Object.defineProperty(shown, 'push', { value: (...items: unknown[]) => listOf(key).push(...items) });
    },
    set(_, key, value: unknown[]) {
      const isShown = filterOf(key);
      return Reflect.set(
        whole,
        key,
        isShown ? [...value, ...listOf(key).filter((item) => !isShown(item) && !value.includes(item))] : value,
      );
    },
  });
}

/** Handlers take it for the home, so none of them needs to know about guests. */
function guestView(home: Home, share: Share): Home {
  const { floorIds, roomIds, categoryIds } = share;
  const hasDevice = (deviceId: string) => {
    const device = deviceIn(home, deviceId);
    return !!device && roomIds.includes(device.roomId ?? '') && categoryIds.includes(device.categoryId ?? '');
  };
  // A scene must not let a guest work what was not shared.
  const isSceneShared = (scene: Scene) =>
    [...floorIds, ...roomIds].includes(scene.structId) &&
    [scene, ...scene.children].every(({ resultList }) => resultList.every(({ resultId }) => hasDevice(resultId)));
  const isUnitShared = ({ type, uuid }: UnitRef) => {
    if (type === UnitType.device) return hasDevice(uuid);
    if (type !== UnitType.scene) return (type === UnitType.room ? roomIds : categoryIds).includes(uuid);
    const scene = sceneIn(home, uuid);
    return !!scene && isSceneShared(scene);
  };
  const view = filtered(
    home,
    {
      floors: ({ structId, rooms }) => floorIds.includes(structId) || rooms.some((room) => roomIds.includes(room.structId)),
      devices: ({ roomId = '', categoryId = '' }) => roomIds.includes(roomId) && categoryIds.includes(categoryId),
      scenes: isSceneShared,
      favourites: isUnitShared,
    },
    (key, item) => (key === 'floors' ? filtered(item as Floor, { rooms: ({ structId }) => roomIds.includes(structId) }) : item),
  );
  viewed.set(view, share);
  return view;
}

/** The homes that an account belongs to, then the parts of others that are shared with it now. */
export const homesSeenBy = (world: World, account: Pick<Account, 'memberId'>) => [
  ...homesOf(world, account),
  ...[...sharesOf(world)].flatMap((share) => {
    const home = share.to === account.memberId && share.accepted && isRunning(world, share) && homeOfShare(world, share);
    return home ? [guestView(home, share)] : [];
  }),
];
