import { matches } from '#/core/format/matches';
import type { SceneRecord } from '#/service/records';

export type SceneFilter = { search: string; roomIds: readonly string[] };

/** The manual or the automatic scenes that pass the search and the room filter, in their order. */
export function scenesOfTab(scenes: readonly SceneRecord[], manual: boolean, { search, roomIds }: SceneFilter) {
  const passing = scenes.filter(
    ({ canClick, name, roomId = '' }) =>
      Boolean(canClick) === manual && matches(name, search) && (roomIds.length === 0 || roomIds.includes(roomId)),
  );
  return { visible: passing.filter(({ hideStatus }) => !hideStatus), hidden: passing.filter(({ hideStatus }) => hideStatus) };
}
