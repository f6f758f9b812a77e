import { ScrollView, Text, View, type ScrollViewProps } from 'react-native';
import { Press } from '#/common/button/Press';
import { makeStyles } from '#/theme/theme';
import { SheetCard } from '../../library/SheetCard';

export type TileEntry = { id: string; title: string; /** Empty for the default picture. Without one the tile is a chip. */ cover?: string };

type TileProps = { entry: TileEntry; onPress: () => void; onLongPress?: () => void };

export function Tile({ entry, ...press }: TileProps) {
  const styles = useStyles();
  if (entry.cover !== undefined) return <SheetCard {...press} row={entry} />;
  return (
    <Press {...press} style={styles.chip}>
      <Text numberOfLines={1} style={styles.label}>
        {entry.title}
      </Text>
    </Press>
  );
}

/** `refreshControl` comes from a `PullToRefresh` around it. */
type Props<Entry> = Pick<ScrollViewProps, 'refreshControl'> & {
  groups: readonly { title: string; entries: readonly Entry[] }[];
  onPress: (entry: Entry) => void;
  onLongPress?: (entry: Entry) => void;
};

/** Tiles in rows of three, under the headings of their groups. */
export function TileGroups<Entry extends TileEntry>({ groups, onPress, onLongPress, refreshControl }: Props<Entry>) {
  const styles = useStyles();
  return (
    <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.page}>
      {groups.map(({ title, entries }, group) => (
        <View key={group}>
          {title ? (
            <Text role="heading" style={styles.heading}>
              {title}
            </Text>
          ) : null}
          <View style={styles.grid}>
            {entries.map((entry, index) => (
              <Tile
                key={`${entry.id}-${index}`}
                entry={entry}
                onPress={() => onPress(entry)}
                onLongPress={onLongPress && (() => onLongPress(entry))}
              />
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingHorizontal: size(28), paddingTop: size(20), paddingBottom: size(60) },
  heading: { paddingTop: size(20), paddingBottom: size(24), fontSize: size(30), fontWeight: '500', color: theme.title },
  // Sizes are rounded, so three tiles need a little more than their share.
  grid: { marginRight: -size(20), flexDirection: 'row', flexWrap: 'wrap', columnGap: size(18), rowGap: size(26), paddingBottom: size(20) },
  chip: {
    width: size(218),
    height: size(90),
    paddingHorizontal: size(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(24),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  label: { fontSize: size(26), color: theme.textDefault },
}));
