import { useCreation } from '#/core/loading/useCreation';
import { useForm } from '#/core/loading/useForm';
import { failure, isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { textNow } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import type { ManagedStruct, StructManageList } from '#/service/home';
import { useManagersOnly } from '../managers';
import { BLOCKING } from '../requests';

type Options<Struct> = {
  homeId: string;
  /** Absent for a new floor or room. */
  structId: string | undefined;
  loadList: (options: CallOptions) => Promise<StructManageList<Struct>>;
};

/** The floor or room that is edited, with the user's changes. `draft` is undefined until an existing one has loaded. */
export function useStructEditor<Struct extends ManagedStruct>({ homeId, structId, loadList }: Options<Struct>) {
  const leave = useLeave();
  useManagersOnly(homeId);
  const { form, change, newest, isEdited, ...loaded } = useForm(
    async (options): Promise<Partial<Struct>> => {
      if (!structId) return {};
      const found = (await loadList(options)).lst?.find((each) => each.structId === structId);
      return found ?? Promise.reject(failure(textNow('no_longer_there')));
    },
    [homeId, structId],
    { shows: 'rooms' },
  );
  useUnsavedChanges(isEdited);

  const create = useCreation(async (options) => {
    const { lst = [] } = await loadList(options);
    return lst.map((struct) => ({ id: struct.structId, name: struct.structName }));
  });

  const draft: Partial<Struct> | undefined = form ?? (structId ? undefined : {});
  async function save(send: (draft: Partial<Struct>, options: CallOptions) => Promise<unknown>) {
    const isSaved = structId
      ? isAccepted(newest().then((struct) => send(struct, BLOCKING)))
      : create({ ...draft, name: draft?.structName ?? '' }, async (options) => send(draft ?? {}, options));
    if (await isSaved) leave();
  }

  return {
    loaded,
    draft,
    change: (part: Partial<Struct>) => change((before) => ({ ...before, ...part })),
    save,
  };
}
