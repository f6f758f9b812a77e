import type { PickOptions, PickRow } from './options';

/** Ids in the order of ticking. Those of rows that a filter hides stay in it. */
export type Selection = ReadonlySet<string>;

export type Rules = Pick<PickOptions, 'singleSelect' | 'selectedValue' | 'lockDeviceId'>;

const idsOf = (rows: readonly PickRow[]) => rows.map(({ uuid }) => uuid);
const enabled = (rows: readonly PickRow[]) => rows.filter((row) => !row.disabled);

export const startSelection = (rows: readonly PickRow[], { selectedValue = [] }: Rules): Selection =>
  new Set([...selectedValue, ...idsOf(enabled(rows).filter((row) => row.selected))]);

/** What counts as chosen: never a disabled row, always the locked one. */
export function countedIds(ticked: Selection, rows: readonly PickRow[], { lockDeviceId }: Rules): Selection {
  const ids = new Set(ticked);
  for (const { uuid, disabled } of rows) {
    if (disabled) ids.delete(uuid);
    else if (uuid === lockDeviceId) ids.add(uuid);
  }
  return ids;
}

export function afterTap(ids: Selection, id: string, { singleSelect, lockDeviceId }: Rules): Selection {
  if (id === lockDeviceId) return ids;
  const next = new Set(singleSelect ? [] : ids);
  if (ids.has(id)) next.delete(id);
  else next.add(id);
  return next;
}

export function allTicked(ids: Selection, shown: readonly PickRow[]) {
  const rows = enabled(shown);
  return rows.length > 0 && rows.every(({ uuid }) => ids.has(uuid));
}

/** Ticks all shown rows, or unticks them if they are all ticked. What a search or a filter hides stays as it is. */
export function afterSelectAll(ids: Selection, shown: readonly PickRow[]): Selection {
  const shownIds = new Set(idsOf(enabled(shown)));
  return new Set(allTicked(ids, shown) ? [...ids].filter((id) => !shownIds.has(id)) : [...ids, ...shownIds]);
}

/** Every row met so far, each as it came last: a list that the service has narrowed lacks rows that are still ticked. */
export const mergeRows = <Row extends PickRow>(known: readonly Row[], fresh: readonly Row[]) => [
  ...new Map([...known, ...fresh].map((row) => [row.uuid, row])).values(),
];
