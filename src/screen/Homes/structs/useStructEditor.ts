import { useState } from 'react';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { useLeave } from '#/navigation/useLeave';
import type { ManagedStruct, StructManageList } from '#/service/home';
import { callBack } from '#/navigation/callBack';
import { structChanged } from './structChanged';

type Options<Struct> = {
  homeId: string;
  /** Absent for a new floor or room. */
  structId: string | undefined;
  loadList: () => Promise<StructManageList<Struct>>;
  onSaved?: () => void;
};

/** The floor or room that is edited, with the user's changes. `draft` is undefined until an existing one has loaded. */
export function useStructEditor<Struct extends ManagedStruct>({ homeId, structId, loadList, onSaved }: Options<Struct>) {
  const leave = useLeave();
  const [changes, setChanges] = useState<Partial<Struct>>({});
  const loaded = useLoad(async () => {
    if (!structId) return undefined;
    const found = (await loadList()).lst?.find((each) => String(each.structId) === String(structId));
    return found ?? Promise.reject(new Error('It no longer exists.'));
  }, [homeId, structId]);
  // A save sends the whole record. It must not undo what another phone has changed meanwhile.
  useOnEvents(['roomList_refresh'], () => loaded.data && loaded.reload());
  const draft: Partial<Struct> | undefined = structId ? loaded.data && { ...loaded.data, ...changes } : changes;

  return {
    loaded,
    draft,
    change: (part: Partial<Struct>) => setChanges((before) => ({ ...before, ...part })),
    finish: async (saving: Promise<unknown>) => {
      if (!(await isAccepted(saving))) return;
      structChanged(homeId);
      callBack(onSaved);
      leave();
    },
  };
}
