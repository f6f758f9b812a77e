import { useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useText } from '#/locales/text';
import { useHeader } from '#/navigation/useHeader';
import { isFiltering, narrowed, noFilter } from '../rooms/filter';
import { askFilter } from '../rooms/RoomCategoryFilterModal';
import { DeviceSceneSelectList } from './DeviceSceneSelectList';
import { reasonOf, tagsOf, type Tags } from './failure';
import type { LoadRows, PickChoice, PickLook } from './options';
import { SelectAll } from './SelectAll';
import { allTicked } from './selection';
import { useDeleted } from './useDeleted';
import { useRows } from './useRows';
import { useSelection } from './useSelection';

type Props = {
  look: PickLook;
  fetchAllData: LoadRows;
  /** What OK does. When it rejects the list says why and stays: see `failure.ts`. */
  onChoose: (choice: PickChoice) => Promise<unknown>;
};

/** The one list on which records are ticked, as the content of a screen whose header has an OK button. */
export function RecordPicker({ look, fetchAllData, onChoose }: Props) {
  const { reloadOnFilter } = look;
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(noFilter);
  const [filterOpen, setFilterOpen] = useState(false);
  const [tags, setTags] = useState<Tags>({});
  const { data, loading, failed, reload } = useRows(fetchAllData, reloadOnFilter ? filter : noFilter);
  const deleted = useDeleted(data?.all ?? [], look.type);
  const rows = (data?.all ?? []).map((row) => (deleted.has(row.uuid) ? { ...row, disabled: true } : row));
  const { ids, opened, tap, selectAll } = useSelection(rows, look);
  const listed = (data?.listed ?? []).filter(({ uuid }) => !deleted.has(uuid));
  const shown = narrowed(listed, reloadOnFilter ? noFilter : filter, search);

  async function confirm() {
    // Openers replace what they have with the choice, and a list that never came would hand them an empty one.
    if (!data) return;
    const chosen = rows.filter(({ uuid }) => ids.has(uuid));
    try {
      await onChoose({ rows: chosen, ids: [...ids], opened: [...opened] });
    } catch (error) {
      setTags({ ...tags, ...tagsOf(error) });
      toast(reasonOf(error, t('failed_save')));
    }
  }
  useHeader({ onRight: () => oneAtATime(confirm) });

  async function changeFilter() {
    setFilterOpen(true);
    const next = await askFilter(filter, {
      showRoom: !look.notshowRoom,
      showCategory: !look.notshowCategory,
      isAkuvox: look.isAkuvox,
      homeId: look.homeId,
    });
    setFilterOpen(false);
    if (!next) return;
    setFilter(next);
    if (reloadOnFilter) reload();
  }

  return (
    <>
      {look.hideSearch ? null : (
        <SearchFilterBar
          placeholderText={look.placeholderText ?? t('enter_device_name')}
          searchEnd={setSearch}
          show={filterOpen}
          filtering={isFiltering(filter)}
          select={look.showFilter ? changeFilter : undefined}
        />
      )}
      {data && look.showAllSelect && !look.singleSelect ? (
        <SelectAll ticked={allTicked(ids, shown)} count={ids.size} onPress={() => selectAll(shown)} />
      ) : null}
      {data ? (
        <DeviceSceneSelectList
          type={look.type}
          dataList={shown}
          query={JSON.stringify([filter, search])}
          ids={ids}
          tags={tags}
          singleSelect={look.singleSelect}
          nullText={look.nullText}
          refreshing={loading}
          onRefresh={reload}
          onPress={tap}
        />
      ) : failed ? (
        <LoadFailed retry={reload} />
      ) : (
        <CommonListLoading />
      )}
    </>
  );
}
