import type { Reply } from '#/core/request/client';
import type { LoadRows, PickOptions, PickRow } from './options';
import { mergeRows } from './selection';

type Ids = readonly string[] | '';
type Answer = Reply<{ lst?: PickRow[] }>;

export type ConditionParams = {
  fetchData: (
    categoryIds: Ids,
    roomIds: Ids,
    onReply: (reply: Answer) => void,
    onError: (error?: unknown) => void,
    onDone: () => void,
  ) => void;
  save?: (items: (PickRow & { checked: boolean })[], ids: string[]) => unknown;
  /** Several may be ticked. */
  muti?: boolean;
  lockDeviceId?: string;
  type?: number;
  /** With `type` 3 it is the locked one. */
  deviceId?: string;
  showFilter?: boolean;
  showRoom?: boolean;
  showCategory?: boolean;
  selectAllShow?: boolean;
  title?: string;
};

const orEmptyText = (ids: readonly string[]) => (ids.length > 0 ? ids : '');

export function conditionOptions(params: ConditionParams): PickOptions {
  const { fetchData, save } = params;
  let items: PickRow[] = [];

  const load: LoadRows = async ({ categoryIds, roomIds }) => {
    const reply = await new Promise<Answer>((resolve, reject) =>
      fetchData(orEmptyText(categoryIds), orEmptyText(roomIds), resolve, reject, reject),
    );
    if (reply.code !== '200' || !reply.obj?.lst) throw reply;
    items = mergeRows(items, reply.obj.lst);
    return reply.obj.lst;
  };

  return {
    // What a link brings in its place goes on as it is, and the screen knows what to do.
    fetchAllData: typeof fetchData === 'function' ? load : fetchData,
    save: (_, ids) =>
      save?.(
        items.map((item) => ({ ...item, selected: ids.includes(item.uuid), checked: ids.includes(item.uuid) })),
        ids,
      ),
    type: params.type,
    singleSelect: !params.muti,
    lockDeviceId: params.lockDeviceId ?? (params.type === 3 ? params.deviceId : undefined),
    showAllSelect: params.selectAllShow,
    hideSearch: !params.showFilter,
    showFilter: params.showFilter,
    notshowRoom: !params.showRoom,
    notshowCategory: !params.showCategory,
    reloadOnFilter: true,
  };
}
