import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from './colors';

/** The small button at the end of a device's row. */
export function RowButton({ label, quiet = false, onPress }: { label: string; quiet?: boolean; onPress: () => void }) {
  const styles = useStyles();
  const { size } = useLook();
  return (
    <Press hitSlop={size(14)} style={[styles.button, quiet && styles.quiet]} onPress={() => onPress()}>
      <Text style={[styles.label, quiet && styles.quietLabel]}>{label}</Text>
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  button: {
    minWidth: size(120),
    maxWidth: size(200),
    minHeight: size(60),
    paddingHorizontal: size(14),
    paddingVertical: size(10),
    justifyContent: 'center',
    borderRadius: size(20),
    backgroundColor: theme.btnDefault,
  },
  quiet: { backgroundColor: theme.quietButton },
  label: { textAlign: 'center', fontSize: size(24), fontWeight: '600', color: theme.btnFontColor },
  quietLabel: { fontWeight: '500', color: theme.quietLabel },
}));
