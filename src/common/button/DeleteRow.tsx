import { Text } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { Press } from './Press';

/** The red word on a card that ends a page: it deletes, leaves or signs out. */
export function DeleteRow({ label, onPress }: { label: string; onPress: () => unknown }) {
  const styles = useStyles();
  return (
    <Press style={styles.row} onPress={() => void onPress()}>
      <Text style={styles.label}>{label}</Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: {
    minHeight: size(100),
    marginHorizontal: size(28),
    justifyContent: 'center',
    borderRadius: size(30),
    backgroundColor: theme.cardBackground,
    boxShadow: theme.cardShadow,
  },
  label: { textAlign: 'center', fontSize: size(30), color: theme.refuseTextColor },
}));
