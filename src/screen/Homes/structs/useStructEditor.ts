import { useState } from 'react';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { useLeave } from '#/navigation/useLeave';
import type { ManagedStruct, StructManageList } from '#/service/home';

type Options<Struct> = {
  homeId: string;
  /** Absent for a new floor or room. */
  structId: string | undefined;
  loadList: (options: CallOptions) => Promise<StructManageList<Struct>>;
};

/** The floor or room that is edited, with the user's changes. `draft` is undefined until an existing one has loaded. */
export function useStructEditor<Struct extends ManagedStruct>({ homeId, structId, loadList }: Options<Struct>) {
  const leave = useLeave();
  const [changes, setChanges] = useState<Partial<Struct>>({});
  // A save sends the whole record. It must not undo what another phone has changed meanwhile.
  const loaded = useLoad(
    async (options) => {
      if (!structId) return undefined;
      const found = (await loadList(options)).lst?.find((each) => each.structId === structId);
      return found ?? Promise.reject(new Error('It no longer exists.'));
    },
    [homeId, structId],
    { shows: 'rooms' },
  );
  const draft: Partial<Struct> | undefined = structId ? loaded.data && { ...loaded.data, ...changes } : changes;

  return {
    loaded,
    draft,
    change: (part: Partial<Struct>) => setChanges((before) => ({ ...before, ...part })),
    finish: async (saving: Promise<unknown>) => {
      if (!(await isAccepted(saving))) return;
      leave();
    },
  };
}
