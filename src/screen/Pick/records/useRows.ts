import { useRef } from 'react';
import { toast } from '#/common/overlay/toast';
import { useLoad } from '#/core/loading/useLoad';
import { textNow } from '#/locales/text';
import { isFiltering, type RoomCategoryFilter } from '../rooms/filter';
import { reasonOf } from './failure';
import type { LoadRows, PickRow } from './options';
import { mergeRows } from './selection';

async function ask(fetchAllData: LoadRows, filter: RoomCategoryFilter): Promise<readonly PickRow[]> {
  try {
    const rows = await fetchAllData(filter);
    // An answer without a list is no empty list: saved back, that would erase what the user has.
    if (!Array.isArray(rows)) throw new Error(textNow('request_wrong'));
    return rows;
  } catch (error) {
    toast(reasonOf(error, textNow('request_wrong')));
    throw error;
  }
}

/** `listed` is the last answer, `all` also holds what the filter left out of it. `reload` asks with the filter of that moment. */
export function useRows(fetchAllData: LoadRows, filter: RoomCategoryFilter) {
  const known = useRef<readonly PickRow[]>([]);
  return useLoad(async () => {
    const listed = await ask(fetchAllData, filter);
    known.current = isFiltering(filter) ? mergeRows(known.current, listed) : listed;
    return { listed, all: known.current };
  });
}
