import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { DeviceSceneSelectList } from '#/screen/Pick/records/DeviceSceneSelectList';
import { useRows } from '#/screen/Pick/records/useRows';
import { useSelection } from '#/screen/Pick/records/useSelection';
import { isFiltering, narrowed, noFilter } from '#/screen/Pick/rooms/filter';
import { askFilter } from '#/screen/Pick/rooms/RoomCategoryFilterModal';
import type { WidgetCardItem } from '#/service/card';
import { cardKinds, loadCards } from './cardKinds';
import { singleFields, storedConfig, textOf, type CardKind } from './config';
import { EditorPage } from './EditorPage';
import { useEditorHome } from './useEditorHome';
import { useFinish } from './useFinish';

type Choice = { item?: WidgetCardItem };

/** Chooses the one device or scene of a widget. */
export default function WidgetCardSelectScreen({ params }: { params: ParamsOf<'WidgetCardSelectScreen'> }) {
  const { configureType: kind, widgetParams } = params;
  const t = useText();
  const editor = useEditorHome(() => storedConfig(widgetParams));
  const { save, leave } = useFinish(widgetParams, kind);
  const [hasChangedHome, setHasChangedHome] = useState(false);
  const choice = useRef<Choice>(null);
  const { home, config } = editor;

  function saveChoice() {
    if (!home) return toast(t('no_home'));
    const item = choice.current?.item;
    void save(item && singleFields(item, home.homeId));
  }

  return (
    <EditorPage
      title={t(cardKinds[kind].title)}
      editor={editor}
      saveDimmed={!home}
      onHome={(next) => {
        setHasChangedHome(true);
        editor.changeHome(next);
      }}
      onSave={saveChoice}
      onLeave={leave}
    >
      {home ? (
        <CardList key={home.homeId} ref={choice} kind={kind} homeId={home.homeId} storedId={hasChangedHome ? '' : textOf(config?.uuid)} />
      ) : (
        <CommonEmptyView type="home" />
      )}
    </EditorPage>
  );
}

function CardList({ kind, homeId, storedId, ref }: { kind: CardKind; homeId: string; storedId: string; ref: Ref<Choice> }) {
  const t = useText();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(noFilter);
  const [filterOpen, setFilterOpen] = useState(false);
  const { data, loading, reload } = useRows(() => loadCards(kind, homeId), noFilter);
  const items = data?.all ?? [];
  const { ids, tap } = useSelection(items, { singleSelect: true, selectedValue: [storedId] });
  useImperativeHandle(ref, () => ({ item: items.find(({ uuid }) => ids.has(uuid)) }));

  async function changeFilter() {
    setFilterOpen(true);
    setFilter((await askFilter(filter, { showCategory: false, homeId })) ?? filter);
    setFilterOpen(false);
  }

  return (
    <>
      <SearchFilterBar
        placeholderText={t(cardKinds[kind].search)}
        searchEnd={setSearch}
        show={filterOpen}
        filtering={isFiltering(filter)}
        select={changeFilter}
      />
      {data ? (
        <DeviceSceneSelectList
          singleSelect
          type={cardKinds[kind].rowKind}
          dataList={narrowed(items, filter, search)}
          query={JSON.stringify([filter, search])}
          ids={ids}
          refreshing={loading}
          onRefresh={reload}
          onPress={tap}
        />
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </>
  );
}
