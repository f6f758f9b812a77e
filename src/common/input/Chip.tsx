import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { Press } from '../button/Press';
import { colors } from '../colors';
import { MarqueeText } from '../display/MarqueeText';

type Props = {
  label: string;
  on: boolean;
  /** Choosing it unchooses the others. */
  single?: boolean;
  /** The chip stays narrow, and a long label runs inside it. */
  narrow?: boolean;
  /** It stands directly on a page, not on a card or a sheet. */
  onPage?: boolean;
  onPress: () => void;
};

export function Chip({ label, on, single = false, narrow = false, onPage = false, onPress }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const style = [styles.label, on && styles.onLabel];
  const runs = (text: ReactNode) => (
    <View style={styles.narrow}>
      <MarqueeText style={style} gap={25} pace={20} rest={3000}>
        {text}
      </MarqueeText>
    </View>
  );
  return (
    <Press
      role={single ? 'radio' : 'checkbox'}
      aria-checked={on}
      aria-label={label}
      hitSlop={{ top: size(7), bottom: size(7), left: size(15), right: size(15) }}
      style={[styles.chip, onPage && styles.onPage, on && styles.on]}
      onPress={() => onPress()}
    >
      {narrow ? (
        runs(label)
      ) : (
        <Text numberOfLines={1} style={style}>
          {label}
        </Text>
      )}
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  // The unseen border keeps a chip's width when it is chosen, so that none jumps to another row.
  chip: {
    maxWidth: '100%',
    minHeight: size(64),
    paddingHorizontal: size(22),
    justifyContent: 'center',
    borderRadius: size(16),
    borderWidth: size(1),
    borderColor: 'transparent',
    backgroundColor: theme.chip,
  },
  onPage: { backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  on: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  narrow: { maxWidth: size(190) },
  label: { fontSize: size(24), color: theme.hintTextColor },
  onLabel: { color: theme.musicTabSelectText },
}));
