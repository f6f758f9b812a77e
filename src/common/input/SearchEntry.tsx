import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = { label: string; onPress: () => void; /** Stands in a row of its own. */ alone?: true };

/** Looks like a search field, and opens the page that has one. */
export function SearchEntry({ label, onPress, alone }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press role="link" hitSlop={size(6)} style={[styles.entry, alone ? styles.alone : styles.inRow]} onPress={onPress}>
      <AppIcon name="common_search" size={size(36)} color={theme.inputIcon} />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  entry: {
    height: size(80),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(16),
    borderRadius: size(40),
    backgroundColor: theme.inputBack,
    boxShadow: theme.cardShadow,
  },
  inRow: { flex: 1 },
  alone: { marginHorizontal: size(28), marginVertical: size(20) },
  label: { flexShrink: 1, fontSize: size(28), color: theme.inputPlaceHolder },
}));
