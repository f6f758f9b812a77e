import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { makeStyles, useTheme } from '#/theme/theme';

/** Stands below a list of cards and adds one. */
export function AddCard({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Card>
      <Press style={styles.add} onPress={() => onPress()}>
        <AppIcon name="common_create" size={size(36)} color={theme.logo} />
        <Text style={styles.label}>{label}</Text>
      </Press>
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  add: { minHeight: size(100), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  label: { fontSize: size(28), color: theme.listTextMain },
}));
