// The frame and the list that the Room tab and the Category tab share.
import type { ReactElement, ReactNode } from 'react';
import { FlatList, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { BasePage } from '#/common/page/BasePage';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { unitSizes } from '#/device/kinds';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';

type TabProps = {
  /** A text, or the floors' tabs. */
  heading?: string | ReactElement;
  grid: boolean;
  onGrid: (grid: boolean) => void;
  /** Without it there is no settings button. */
  onSettings?: () => void;
  children: ReactNode;
};

export function CardTab({ heading, grid, onGrid, onSettings, children }: TabProps) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <BasePage showSky showHeader={false}>
      <View style={[styles.top, useIsWide() && styles.wideTop]}>
        <View style={styles.heading}>
          {typeof heading === 'string' ? (
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {heading}
            </Text>
          ) : (
            heading
          )}
        </View>
        <Press
          role="switch"
          aria-label={t('grid_layout')}
          aria-checked={grid}
          hitSlop={{ left: size(20) }}
          style={styles.button}
          onPress={() => onGrid(!grid)}
        >
          <AppIcon name={grid ? 'category_change_list' : 'category_change_two'} size={size(40)} color={theme.textDefault} />
        </Press>
        {onSettings ? (
          <Press aria-label={t('setting')} hitSlop={{ right: size(20) }} style={styles.button} onPress={onSettings}>
            <AppIcon name="room_setting" size={size(40)} color={theme.textDefault} />
          </Press>
        ) : null}
      </View>
      {children}
    </BasePage>
  );
}

type ListProps<Item> = {
  items: readonly Item[];
  grid: boolean;
  card: (item: Item) => ReactElement;
  empty: ReactElement | null;
  onRefresh: () => Promise<unknown>;
};

const GAP = 20;
/** As many rows as reach the foot of a phone. The others are drawn a moment later. */
const FIRST_ROWS = 5;

export function CardList<Item extends { uuid: string }>({ items, grid, card, empty, onRefresh }: ListProps<Item>) {
  const styles = useStyles();
  const { size } = useTheme();
  const halves = useIsWide() ? 2 : 1;
  const columns = halves * (grid ? 2 : 1);
  // Sizes are rounded up, so the gap gives way: a row is equally wide in both layouts.
  const width = halves * (size(unitSizes.wide.w) + size(GAP)) - size(GAP);
  const cardWidth = size(unitSizes[grid ? 'square' : 'wide'].w);
  const gap = columns > 1 ? (width - columns * cardWidth) / (columns - 1) : 0;
  return (
    <PullToRefresh onRefresh={onRefresh}>
      <FlatList
        key={columns}
        data={items}
        numColumns={columns}
        columnWrapperStyle={columns > 1 ? { width, gap } : undefined}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item }) => card(item)}
        ListEmptyComponent={empty}
        initialNumToRender={FIRST_ROWS}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </PullToRefresh>
  );
}

const useStyles = makeStyles((theme, size) => ({
  top: { height: size(110), paddingTop: size(18), paddingRight: size(20), flexDirection: 'row', alignItems: 'center' },
  wideTop: { paddingLeft: size(18), paddingRight: size(38) },
  heading: { flex: 1, marginRight: size(30) },
  title: { marginLeft: size(28), fontSize: size(34), fontWeight: '500', color: theme.titleTextColor },
  button: { width: size(68), height: size(88), alignItems: 'center', justifyContent: 'center' },
  list: { flexGrow: 1, alignItems: 'center', paddingTop: size(32) },
}));
