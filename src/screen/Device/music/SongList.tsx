import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, type ReactElement, type ReactNode } from 'react';
import { Text, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { PagedList } from '#/common/list/PagedList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import type { Pages } from '#/core/loading/pager';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { RowMenu } from './RowMenu';
import type { SongRow } from './songRow';

type Props<Row> = {
  pages: Pages<Row> & {
    reload: () => Promise<unknown>;
    loadMore: () => void;
    reloadSilently?: () => void;
    remove?: (row: unknown) => void;
  };
  /** Title and subtitle share one line. */
  compact?: boolean;
  /** The row with this id is marked. */
  playingId?: string;
  /** Where one entry is chosen from the list: the row with this id has a tick. An empty text ticks none yet. */
  chosenId?: string;
  /** Comes to the marked row when the list has loaded. After that it stays where it is, for a finger may be on it. */
  showsPlaying?: boolean;
  /** A note under the last row tells that more is loading, or that the list is complete. */
  endNote?: boolean;
  /** Said of an empty list. */
  emptyText?: string;
  /** Leaves the list, from a button below that text. */
  onEmpty?: () => void;
  /** What stands at a row's end, such as its menu. */
  renderEnd?: (row: Row, listed: readonly Row[]) => ReactNode;
  /** Scrolls away with the rows. */
  above?: ReactElement;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** In place of the row's own action, as where one is chosen from the list. */
  onPress?: (row: Row) => unknown;
};

const glyphs = { folder: { name: 'music_folder' }, song: { name: 'music_music' } } as const;

/** Any list of a music host. */
export function SongList<Row extends SongRow>({
  pages,
  compact,
  playingId,
  chosenId,
  showsPlaying,
  endNote,
  emptyText,
  onEmpty,
  renderEnd,
  onPress,
  ...rest
}: Props<Row>) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const oneAtATime = useOneAtATime();
  const list = useRef<FlashListRef<Row>>(null);
  const playingAt = showsPlaying && playingId ? pages.items.findIndex(({ id }) => id === playingId) : -1;
  const hasCome = useRef(false);
  useEffect(() => {
    if (pages.loading) hasCome.current = false;
    else if (playingId && !hasCome.current) {
      hasCome.current = true;
      if (playingAt > 0) void list.current?.scrollToIndex({ index: playingAt, viewPosition: 0.3, animated: true });
    }
  }, [pages.loading, playingId, playingAt]);
  const press = onPress ?? ((row: Row) => row.onPress(pages.items));

  function follow(row: Row, result: unknown) {
    if (result === 'gone') pages.remove?.(row);
    else if (result === true) pages.reloadSilently?.();
  }

  function renderRow({ item }: { item: Row }) {
    const playing = !!playingId && item.id === playingId;
    const chosen = !!chosenId && item.id === chosenId;
    const marked = playing || chosen;
    const isChoice = chosenId !== undefined && !item.opens;
    return (
      <View role="listitem" style={[styles.row, compact && styles.compactRow, item.dimmed && styles.dimmed]}>
        <Press
          role={isChoice ? 'radio' : 'button'}
          aria-checked={isChoice ? chosen : undefined}
          aria-current={playing}
          style={styles.press}
          onPress={() => oneAtATime(async () => press(item))}
        >
          {item.cover === undefined ? null : (
            <CommonImage
              key={item.cover}
              name={item.picture ?? 'music/test'}
              uri={item.cover}
              style={[styles.cover, item.round && styles.round]}
            />
          )}
          {item.glyph ? <AppIcon {...glyphs[item.glyph]} size={size(60)} color={theme[`${item.glyph}Icon`]} /> : null}
          <View style={compact ? styles.compactWords : styles.lines}>
            <Text numberOfLines={1} style={[styles.title, compact && styles.compactTitle, marked && styles.playing]}>
              {item.title || t('unknown')}
            </Text>
            {item.subtitle ? (
              <Text numberOfLines={1} style={[styles.subtitle, marked && styles.playing]}>
                {item.subtitle}
              </Text>
            ) : null}
          </View>
          {item.opens ? <AppIcon name="common_next" size={size(28)} color={theme.listTextRightIcon} /> : null}
        </Press>
        {playing ? <AppIcon name="music_rank" size={size(32)} color={theme.logo} /> : null}
        {item.actions && chosenId === undefined ? (
          <RowMenu row={item} actions={item.actions} onDone={(result) => follow(item, result)} />
        ) : null}
        {renderEnd?.(item, pages.items)}
        {chosen ? <AppIcon name="home_select" size={size(40)} color={theme.logo} /> : null}
      </View>
    );
  }

  const nothing = emptyText ?? t('暂无歌曲');
  const note = pages.loadingMore ? `${t('music_loading_more')}...` : !pages.more && !pages.failed && t('music_no_more');
  return (
    <PagedList
      ref={list}
      pages={pages}
      data={pages.items}
      threshold={0.5}
      {...rest}
      showsVerticalScrollIndicator={false}
      renderItem={renderRow}
      empty={
        compact ? (
          <Text style={styles.note}>{nothing}</Text>
        ) : (
          <CommonEmptyView type="music" title={nothing} btnText={t('back')} onPress={onEmpty} />
        )
      }
      {...(endNote && note ? { ListFooterComponent: <Text style={styles.note}>{note}</Text> } : undefined)}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: {
    height: size(120),
    marginHorizontal: size(40),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: size(1),
    borderColor: theme.line3,
  },
  compactRow: { height: size(100) },
  dimmed: { opacity: 0.75 },
  press: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: size(24) },
  cover: { width: size(80), height: size(80), borderRadius: size(16) },
  round: { borderRadius: size(40) },
  lines: { flex: 1, gap: size(8) },
  compactWords: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: size(16) },
  title: { fontSize: size(30), color: theme.textDefault },
  compactTitle: { maxWidth: size(500), flexShrink: 0 },
  subtitle: { flexShrink: 1, fontSize: size(22), color: theme.text9 },
  playing: { color: theme.playingText },
  note: { padding: size(40), textAlign: 'center', fontSize: size(24), color: theme.textC },
}));
