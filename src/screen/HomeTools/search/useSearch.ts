import { useRef, useState } from 'react';
import { readUnits } from '#/core/home/readPages';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { MainPageUnit } from '#/service/main';

/** The units of the newest answered search: the first few while typing, or all after a submit. */
type Found = { units: MainPageUnit[]; isFull: boolean };

/** Searches overlap, and only the one that started last counts. Without the service they search the stores, so none fails. */
export function useSearch() {
  const [text, setText] = useState('');
  const [found, setFound] = useState<Found>();
  const started = useRef(0);

  async function search(key: string, isFull: boolean) {
    const thisSearch = ++started.current;
    setText(key);
    if (!key) return setFound(undefined);
    const answer = await ServiceApi[isFull ? 'searchUnits' : 'searchUnitsTop']({ key });
    if (thisSearch === started.current) setFound({ units: readUnits(answer.list) ?? [], isFull });
  }

  return {
    text,
    found,
    changeText: (key: string) => void search(key, false),
    submitText: (key: string) => void search(key, true),
    searchAgain: () => void (found && search(text, found.isFull)),
  };
}
