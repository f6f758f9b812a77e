import type { IntercomRoom } from './records';

export const getRoomName = (rooms: readonly IntercomRoom[], id: string) => rooms.find((room) => String(room.id) === id)?.name ?? '';

/** The id for a new row of one of the host's lists. */
export const nextId = (ids: readonly string[]) => Math.max(0, ...ids.map(Number).filter(Number.isFinite)) + 1;
