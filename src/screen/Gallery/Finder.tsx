import { useState, type ReactNode } from 'react';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { matches } from '#/core/format/matches';

/** A search bar above a long list. `children` is handed the test for what was typed. */
export function Finder({ children }: { children: (matches: (name: string) => boolean, searching: boolean) => ReactNode }) {
  const [query, setQuery] = useState('');
  return (
    <>
      <SearchFilterBar searchEnd={setQuery} />
      {children((name) => matches(name, query), query !== '')}
    </>
  );
}
