import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useChosenInMiddle } from '#/common/page/useChosenInMiddle';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

type Props = { names: readonly string[]; /** -1 if none is chosen. */ index: number; onIndex: (index: number) => void };

/** Groups of a library, or sources of a host, in a row that scrolls sideways. */
export function ChipRow({ names, index, onIndex }: Props) {
  const styles = useStyles();
  const { row, onLayout } = useChosenInMiddle(index);
  return (
    <HorizontalScroll {...row} role="tablist" style={styles.row} contentContainerStyle={styles.chips}>
      {names.map((name, each) => (
        <Press
          key={each}
          role="tab"
          aria-selected={each === index}
          style={[styles.chip, each === index && styles.chosen]}
          onLayout={onLayout(each)}
          onPress={() => onIndex(each)}
        >
          <Text style={[styles.name, each === index && styles.chosenName]}>{name}</Text>
        </Press>
      ))}
    </HorizontalScroll>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { flexGrow: 0 },
  chips: { height: size(114), paddingHorizontal: size(28), alignItems: 'center', gap: size(20) },
  chip: {
    height: size(74),
    minWidth: size(140),
    paddingHorizontal: size(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(37),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  chosen: { backgroundColor: theme.chosenChip, boxShadow: 'none' },
  name: { fontSize: size(28), color: theme.title },
  chosenName: { fontWeight: '500', color: theme.playingText },
}));
