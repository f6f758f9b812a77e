import { useState } from 'react';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useText, type TextKey } from '#/locales/text';
import type { PickRow } from '#/screen/Pick/records/options';
import { isFiltering, narrowed, noFilter } from '#/screen/Pick/rooms/filter';
import { askFilter } from '#/screen/Pick/rooms/RoomCategoryFilterModal';

type Wanted = { showCategory?: boolean; placeholder?: TextKey };

/** Search and filter of a list that the screen has loaded: the bar that stands above it, and what they let through. */
export function useNarrowing({ showCategory = true, placeholder = 'enter_device_name' }: Wanted = {}) {
  const t = useText();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(noFilter);
  const ask = async () => setFilter((await askFilter(filter, { showCategory })) ?? filter);
  const bar = (
    <SearchFilterBar
      placeholderText={t(placeholder)}
      searchEnd={setSearch}
      onType={setSearch}
      filtering={isFiltering(filter)}
      select={ask}
    />
  );
  return {
    bar,
    /** Changes with what is let through. */
    query: JSON.stringify([filter, search]),
    narrow: <Row extends PickRow>(rows: readonly Row[]) => narrowed(rows, filter, search),
  };
}
