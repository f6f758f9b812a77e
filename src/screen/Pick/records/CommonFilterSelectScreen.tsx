import { useState } from 'react';
import { toast } from '#/common/ask/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useHomeId } from '#/core/account/session';
import { useText } from '#/locales/text';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { isFiltering, narrowed, noFilter } from '../rooms/filter';
import { askFilter } from '../rooms/RoomCategoryFilterModal';
import { DeviceSceneSelectList } from './DeviceSceneSelectList';
import { reasonOf, tagsOf, type Tags } from './failure';
import type { PickOptions } from './options';
import { SelectAll } from './SelectAll';
import { allTicked } from './selection';
import { useDeleted } from './useDeleted';
import { useRows } from './useRows';
import { useSelection } from './useSelection';

/** The one screen on which records are ticked. Open it with `selectRecords`. */
export default function CommonFilterSelectScreen({ params }: { params: PickOptions }) {
  const t = useText();
  const homeId = useHomeId();
  // A link brings no loader, or a text in its place.
  if (typeof params.fetchAllData !== 'function') return <CommonEmptyView type="common" title={t('no_data')} />;
  return <Picker key={homeId} options={params} />;
}

function Picker({ options }: { options: PickOptions }) {
  const { save, reloadOnFilter } = options;
  const t = useText();
  const alone = useOneAtATime();
  const leave = useLeave();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(noFilter);
  const [filterOpen, setFilterOpen] = useState(false);
  const [tags, setTags] = useState<Tags>({});
  const { data, loading, failed, reload } = useRows(options.fetchAllData, reloadOnFilter ? filter : noFilter);
  const deleted = useDeleted(data?.all ?? [], options.type);
  const rows = (data?.all ?? []).map((row) => (deleted.has(row.uuid) ? { ...row, disabled: true } : row));
  const { ids, opened, tap, selectAll } = useSelection(rows, options);
  const listed = (data?.listed ?? []).filter(({ uuid }) => !deleted.has(uuid));
  const shown = narrowed(listed, reloadOnFilter ? noFilter : filter, search);

  async function confirm() {
    // Openers replace what they have with the choice, and a list that never came would hand them an empty one.
    if (!data || !save) return;
    const chosen = rows.filter(({ uuid }) => ids.has(uuid));
    try {
      await save(chosen, [...ids], [...opened]);
    } catch (error) {
      setTags({ ...tags, ...tagsOf(error) });
      return toast(reasonOf(error, t('failed_save')));
    }
    if (!options.skipGoBackAfterSave) leave();
  }
  useHeader({ onRight: () => alone(confirm) });

  async function changeFilter() {
    setFilterOpen(true);
    const next = await askFilter(filter, {
      showRoom: !options.notshowRoom,
      showCategory: !options.notshowCategory,
      isAkuvox: options.isAkuvox,
      homeId: options.homeId,
    });
    setFilterOpen(false);
    if (!next) return;
    setFilter(next);
    if (reloadOnFilter) reload();
  }

  return (
    <>
      {options.hideSearch ? null : (
        <SearchFilterBar
          placeholderText={options.placeholderText ?? t('enter_device_name')}
          searchEnd={setSearch}
          show={filterOpen}
          filtering={isFiltering(filter)}
          select={options.showFilter ? changeFilter : undefined}
        />
      )}
      {data && options.showAllSelect && !options.singleSelect ? (
        <SelectAll ticked={allTicked(ids, shown)} count={ids.size} onPress={() => selectAll(shown)} />
      ) : null}
      {data ? (
        <DeviceSceneSelectList
          type={options.type}
          dataList={shown}
          query={JSON.stringify([filter, search])}
          ids={ids}
          tags={tags}
          singleSelect={options.singleSelect}
          nullText={options.nullText}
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
