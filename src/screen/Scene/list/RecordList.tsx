import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { systemAlert } from '#/common/overlay/confirm';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { textNow } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props<Item> = {
  items: readonly Item[] | undefined;
  /** Of `useLoad`. */
  load: { loading: boolean; reload: () => void; refresh: () => Promise<void> };
  keyOf: (item: Item) => string;
  row: (item: Item) => ReactElement;
  /** Adds a record, as the page's own button does. */
  onAdd?: () => void;
};

/** A list that is loaded whole and can be pulled, with one card for each record. */
export function RecordList<Item>({ items, load: { loading, reload, refresh }, keyOf, row, onAdd }: Props<Item>) {
  const styles = useStyles();
  if (!items) return <NotLoaded loading={loading} reload={reload} />;
  return (
    <PullToRefresh onRefresh={refresh}>
      <FlatList
        keyboardShouldPersistTaps="handled"
        data={items}
        keyExtractor={keyOf}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<CommonEmptyView type="common" title={textNow('no_data')} onPicture={onAdd} />}
        renderItem={({ item }) => row(item)}
      />
    </PullToRefresh>
  );
}

export const confirmDeletion = (title = textNow('delete'), content = textNow('del_tip')) =>
  systemAlert({ title, content, okText: textNow('ok1'), danger: true });

const useStyles = makeStyles((_, size) => ({ list: { flexGrow: 1, paddingBottom: size(120) } }));
