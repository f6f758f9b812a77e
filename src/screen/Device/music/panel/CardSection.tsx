import { useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { useHostRows } from '../library/HostRows';
import { SheetCard } from '../library/SheetCard';
import type { SongRow } from '../songRow';

const MOST = 6;

type Props = {
  deviceId: string;
  title: string;
  /** `again`: the user wants it fresh. */
  load: (read: ReadHost, again: boolean) => Promise<SongRow[]>;
  /** Opens the whole list. */
  onMore: () => void;
  /** Loads again whenever it grows. */
  round: number;
};

/** The beginning of a list on a host's panel, as cards. */
export function CardSection({ deviceId, title, load, onMore, round }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const oneAtATime = useOneAtATime();
  const pages = useHostRows(deviceId, async (read, _, again) => ({ items: (await load(read, again)).slice(0, MOST), more: false }));
  const reload = useEffectEvent(pages.reload);
  useEffect(() => {
    if (round > 0) void reload();
  }, [round]);
  const waits = pages.loading && pages.items.length === 0;
  return (
    <View>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Press role="link" aria-label={`${t('more')}: ${title}`} hitSlop={16} style={styles.more} onPress={() => onMore()}>
          <Text style={styles.moreText}>{t('more')}</Text>
          <AppIcon name="common_next" size={size(24)} color={theme.rightIconColor} />
        </Press>
      </View>
      <View role="list" style={styles.cards}>
        {waits ? [0, 1, 2].map((place) => <View key={place} style={styles.place} />) : null}
        {pages.items.map((row, index) => (
          <View key={index} role="listitem">
            <SheetCard row={row} onPress={() => oneAtATime(async () => row.onPress(pages.items))} />
          </View>
        ))}
      </View>
      {pages.failed && pages.items.length === 0 ? (
        <Press style={styles.retry} onPress={() => void pages.reload()}>
          <Text style={styles.moreText}>{`${t('loadFailed')} · ${t('重试')}`}</Text>
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  heading: {
    minHeight: size(88),
    marginHorizontal: size(28),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { flexShrink: 1, fontSize: size(32), fontWeight: '500', color: theme.textDefault },
  more: { flexDirection: 'row', alignItems: 'center', gap: size(8) },
  moreText: { fontSize: size(24), color: theme.text9 },
  // Sizes are rounded, so three cards need a little more than their share.
  cards: {
    marginLeft: size(28),
    marginRight: size(8),
    marginBottom: size(20),
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: size(18),
    rowGap: size(30),
  },
  place: { width: size(218), height: size(218), borderRadius: size(30), backgroundColor: theme.inputBgColor },
  retry: { minHeight: size(88), justifyContent: 'center', alignItems: 'center' },
}));
