import { useEffect, useRef, useState } from 'react';
import { systemAlert } from '#/common/ask/confirm';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { textNow } from '#/locales/text';
import { selectRecords, type PickRow } from '#/screen/Pick/selectRecords';

export type Binding = {
  /** As loaded. Undefined before that. */
  bound: readonly PickRow[] | undefined;
  /** What may be bound, with the bound ones marked `selected`. The pick screen shows a rejection, so ask `silent`. */
  candidates: () => Promise<readonly PickRow[]>;
  /** Replaces all bound devices. */
  save: (ids: string[]) => Promise<unknown>;
  /** Loads `bound` again after an accepted save. */
  reload: () => void;
  single?: boolean;
};

/** The `bindType`s of a device's own bindings. */
export const BindType = { switch: 0, indoorUnits: 5, temperatureSensor: 10, oneKeyCurtain: 11 } as const;

type BindingKey = { deviceId: string; bindType?: number; bindKey?: string; actionFunNo?: string };

/** `candidates` and `save` of the service's general bindings. */
export function deviceBinding({ actionFunNo, ...key }: BindingKey): Pick<Binding, 'candidates' | 'save'> {
  const candidates = async () => (await ServiceApi.getBindDeviceList(key, { silent: true }))?.list ?? [];
  return {
    candidates,
    async save(ids) {
      await ServiceApi.saveBindDevices({ ...key, actionFunNo, ids });
      // The offline copy still has the old marks. Ticked from those, a later OK would undo this save.
      candidates().catch(() => {});
    },
  };
}

/** The bound devices to show, and the two ways to change them. One change runs at a time. */
export function useBinding({ bound, candidates, save, reload, single }: Binding) {
  const alone = useOneAtATime();
  // Until the reload has answered, `bound` is out of date: a second change must start from what was saved.
  const [saved, setSaved] = useState<{ after: Binding['bound']; ids: string[] }>();
  const latest = useRef(bound);
  useEffect(() => void (latest.current = bound), [bound]);
  const loadedIds = (bound ?? []).map(({ uuid }) => uuid);
  const ids = saved && saved.after === bound ? saved.ids : loadedIds;

  async function replace(next: string[]) {
    if (!(await isAccepted(save(next)))) return;
    setSaved({ after: latest.current, ids: next });
    reload();
  }

  async function add() {
    const choice = await selectRecords({ fetchAllData: candidates, singleSelect: single, showFilter: true, notshowCategory: true });
    if (choice) await replace(choice.ids);
  }

  /** Another phone may have bound or unbound others since `bound` was loaded, and a save replaces them all. */
  async function othersThan(id: string) {
    const rows = await candidates().catch(() => []);
    const marks = new Map(rows.map(({ uuid, selected }) => [uuid, !!selected]));
    // Without marks the rows tell nothing. A bound device that isn't offered has none.
    const now = marks.get(id) ? new Set([...ids, ...marks.keys()].filter((each) => marks.get(each) ?? true)) : ids;
    return [...now].filter((other) => other !== id);
  }

  async function remove(id: string) {
    const agreed = await systemAlert({ content: `${textNow('del_bind_tip')}？`, okText: textNow('ok1') });
    if (agreed) await replace(await othersThan(id));
  }

  return {
    shown: (bound ?? []).filter(({ uuid }) => ids.includes(uuid)),
    add: () => alone(add),
    remove: (id: string) => alone(() => remove(id)),
  };
}
