import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';

type Props<Film> = {
  load: { data: { items: readonly Film[] } | undefined; loading: boolean; reload: () => void; refresh: () => Promise<void> };
  idOf: (film: Film) => string;
  row: (film: Film) => ReactElement;
};

/** A list that comes at once, with its states. */
export function LoadedRows<Film>({ load: { data, loading, reload, refresh }, idOf, row }: Props<Film>) {
  const t = useText();
  const { size } = useTheme();
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.items.length === 0) {
    return (
      <PullToRefresh onRefresh={refresh}>
        <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
          <CommonEmptyView type="common" title={t('no_data')} />
        </ScrollView>
      </PullToRefresh>
    );
  }
  return (
    <PullToRefresh onRefresh={refresh}>
      <FlashList
        role="list"
        keyboardShouldPersistTaps="handled"
        data={data.items}
        keyExtractor={idOf}
        renderItem={({ item }) => row(item)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingTop: size(10) }}
      />
    </PullToRefresh>
  );
}
