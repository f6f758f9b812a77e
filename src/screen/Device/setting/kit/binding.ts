import { useOneAtATime } from '#/common/button/useOneAtATime';
import { systemAlert } from '#/common/overlay/confirm';
import { rebase } from '#/core/format/rebase';
import { isEditRefused } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { selectRecords, type PickRow } from '#/screen/Pick/selectRecords';

export type Binding = {
  /** Loads the bound devices right before a save, and never from the offline cache. */
  boundNow: () => Promise<readonly PickRow[] | undefined>;
  /** What may be bound, with the bound ones marked `selected`. The pick screen shows a rejection, so ask `silent`. */
  candidates: () => Promise<readonly PickRow[]>;
  /** Replaces all bound devices. */
  save: (ids: string[]) => Promise<unknown>;
  single?: boolean;
};

/** The `bindType`s of a device's own bindings. */
export const BindType = { switch: 0, indoorUnits: 5, temperatureSensor: 10, oneKeyCurtain: 11 } as const;

type BindingKey = { deviceId: string; bindType?: number; bindKey?: string; actionFunNo?: string };

/** `candidates` and `save` of the service's general bindings. */
export const deviceBinding = ({ actionFunNo, ...key }: BindingKey): Pick<Binding, 'candidates' | 'save'> => ({
  candidates: async () => (await ServiceApi.getBindDeviceList(key, { silent: true })).list ?? [],
  save: (ids) => ServiceApi.saveBindDevices({ ...key, actionFunNo, ids }),
});

/** The two ways to change what is bound. One change runs at a time. */
export function useBinding({ boundNow, candidates, save, single }: Binding) {
  const oneAtATime = useOneAtATime();

  const change = (edit: (newest: string[]) => string[]) =>
    isAccepted(boundNow().then((bound = []) => save(edit(bound.map(({ uuid }) => uuid)))));

  async function add() {
    if (isEditRefused()) return;
    const choice = await selectRecords({ fetchAllData: candidates, singleSelect: single, showFilter: true, notshowCategory: true });
    if (!choice) return;
    const { opened, ids: edited } = choice;
    // What isn't offered isn't ticked either. Only another choice replaces the one device that can be bound.
    if (single && edited.join() !== opened.join()) await change(() => edited);
    else if (!single) await change((newest) => rebase({ opened, edited, newest }));
  }

  async function remove(id: string) {
    if (isEditRefused()) return;
    const agreed = await systemAlert({ content: `${textNow('del_bind_tip')}？`, okText: textNow('ok1') });
    if (agreed) await change((newest) => newest.filter((other) => other !== id));
  }

  return {
    add: () => oneAtATime(add),
    remove: (id: string) => oneAtATime(() => remove(id)),
  };
}
