import { useState } from 'react';
import type { PickRow } from './options';
import { afterSelectAll, afterTap, countedIds, startSelection, type Rules, type Selection } from './selection';

/** The ticks of a list. `rows` are all of them, whatever a filter shows; the first that come decide the start, once. */
export function useSelection(rows: readonly PickRow[], rules: Rules) {
  const [stored, setStored] = useState<{ opened: Selection; ticked: Selection }>();
  const start = startSelection(rows, rules);
  if (!stored && rows.length > 0) setStored({ opened: start, ticked: start });
  const { opened, ticked } = stored ?? { opened: start, ticked: start };
  const change = (next: (ticked: Selection) => Selection) => setStored((now) => now && { ...now, ticked: next(now.ticked) });
  const ids = countedIds(ticked, rows, rules);
  return {
    ids,
    /** Those that were ticked at the start. */
    opened: countedIds(opened, rows, {}),
    tap: (id: string) => change((now) => afterTap(now, id, rules)),
    selectAll: (shown: readonly PickRow[]) => change(() => afterSelectAll(ids, shown)),
  };
}
