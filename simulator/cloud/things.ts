// The things of the caller's home that a request names, and the orders among them.
import { originalOf } from '../state';
import { deviceIn, roomsOf, sceneIn, type Home } from '../world';
import type { Context } from './context';
import { text } from './handler';
import { refuse } from './refuse';

/** The caller's home, for changes that are an administrator's to make. */
export const managedHome = ({ home, homeWith }: Context) => homeWith('admin', home.homeId);

export const deviceOf = (home: Home, deviceId: unknown) =>
  deviceIn(home, text(deviceId)) ?? refuse('This device does not exist.', '设备不存在');

export const sceneOf = (home: Home, sceneId: unknown) => sceneIn(home, text(sceneId)) ?? refuse('This scene does not exist.', '场景不存在');

export const roomOf = (home: Home, roomId: unknown) =>
  roomsOf(home).find(({ structId }) => structId === text(roomId)) ?? refuse('This room does not exist.', '房间不存在');

export const floorOf = (home: Home, floorId: unknown) => home.floors.find(({ structId }) => structId === text(floorId));

/** A body that has to be a list. */
export const listOf = <T>(body: readonly T[]): readonly T[] => (Array.isArray(body) ? body : refuse('A list was expected.', '参数错误'));

export const nameOf = (name: unknown) => text(name).trim() || refuse('The name cannot be empty.', '名称不能为空');

export const pageOf = <T>(all: readonly T[], pageNo: string, pageSize: string | number) => {
  const page = Math.max(Number(pageNo) || 1, 1);
  const size = Number(pageSize) || 10;
  return { list: all.slice((page - 1) * size, page * size), total: all.length };
};

/** What the order doesn't name comes last, as it stood. */
export function inOrder<T>(all: readonly T[], idOf: (each: T) => string, order: readonly string[] = []) {
  const places = new Map(order.map((id, place) => [id, place]));
  const placeOf = (each: T) => places.get(idOf(each)) ?? order.length;
  return [...all].sort((one, other) => placeOf(one) - placeOf(other));
}

/** The app sorts one section of a page at a time: the others keep their order. */
export const withSection = (order: readonly string[] | undefined, section: readonly string[]) => [
  ...new Set([...listOf(section).map(text), ...(order ?? [])]),
];

/** For a list of devices or scenes that is saved whole: a guest sends only those that they see, and the others stay. */
export function withHidden<T = string>(home: Home, saved: readonly T[], stored: readonly T[] = [], idOf: (each: T) => string = text) {
  const isIn = (view: Home, id: string) => !!deviceIn(view, id) || !!sceneIn(view, id);
  const sent = saved.map(idOf);
  const isHidden = (id: string) => !sent.includes(id) && !isIn(home, id) && isIn(originalOf(home), id);
  return [...saved, ...stored.filter((each) => isHidden(idOf(each)))];
}

/** All rooms. Within a floor its own order holds: `roomOrder` only tells which floor the next room is taken from. */
export function roomsInOrder(home: Home) {
  const places = home.floors.flatMap(({ rooms }) => {
    const waiting = [...rooms];
    return rooms.map(({ structId }) => ({ structId, waiting }));
  });
  return inOrder(places, ({ structId }) => structId, home.roomOrder).flatMap(({ waiting }) => waiting.splice(0, 1));
}
