import { View } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { PagedList } from '#/common/list/PagedList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import type { Pages } from '#/core/loading/pager';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import type { SongRow } from '../songRow';
import { SheetCard } from './SheetCard';

/** A card with its share of the gaps. */
const CELL = 231;

type Props = {
  pages: Pages<SongRow> & { reload: () => Promise<unknown>; loadMore: () => void };
  /** In place of the card's own action, as where one is chosen. */
  onPress?: (row: SongRow) => unknown;
  /** Marks the card with this id, where one is chosen. An empty text marks none yet. */
  chosenId?: string;
};

/** Sheets as cards, three in a row on a phone. */
export function SheetGrid({ pages, onPress, chosenId }: Props) {
  const t = useText();
  const styles = useStyles();
  const { size } = useTheme();
  const { safeWidth } = useScreenScale();
  const oneAtATime = useOneAtATime();
  const press = onPress ?? ((row: SongRow) => row.onPress(pages.items));
  const columns = Math.max(3, Math.floor((safeWidth - size(56)) / size(CELL)));
  return (
    <PagedList
      key={columns}
      pages={pages}
      data={pages.items}
      numColumns={columns}
      threshold={0.5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.grid}
      empty={<CommonEmptyView type="music" title={t('combined_no_yet_playlist')} />}
      renderItem={({ item }) => (
        <View role="listitem" style={styles.cell}>
          <SheetCard
            row={item}
            chosen={chosenId === undefined ? undefined : item.id === chosenId}
            onPress={() => oneAtATime(async () => press(item))}
          />
        </View>
      )}
    />
  );
}

const useStyles = makeStyles((_, size) => ({
  grid: { paddingHorizontal: size(28), paddingTop: size(10) },
  cell: { alignItems: 'center', paddingBottom: size(30) },
}));
