import { useState } from 'react';
import type { PickRow } from './options';
import { afterSelectAll, afterTap, countedIds, startSelection, type Rules, type Selection } from './selection';

/** The ticks of a list. `rows` are all of them, whatever a filter shows; the first that come decide the start, once. */
export function useSelection(rows: readonly PickRow[], rules: Rules) {
  const [ticked, setTicked] = useState<Selection>();
  if (!ticked && rows.length > 0) setTicked(startSelection(rows, rules));
  const ids = countedIds(ticked ?? startSelection(rows, rules), rows, rules);
  return {
    ids,
    tap: (id: string) => setTicked((now) => now && afterTap(now, id, rules)),
    selectAll: (shown: readonly PickRow[]) => setTicked(afterSelectAll(ids, shown)),
  };
}
