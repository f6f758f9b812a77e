import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** What a scanner answers. Without a `code`, the user would rather type it. */
export type Scanned = { code?: string };

/** Leads from a scanner to a field for the code. */
export function TypeInstead({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <Press style={styles.button} onPress={() => onPress()}>
      <Text style={styles.label}>{t('combined_manual_add')}</Text>
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  button: {
    minWidth: size(280),
    minHeight: size(80),
    marginTop: size(40),
    paddingHorizontal: size(30),
    justifyContent: 'center',
    borderRadius: size(24),
    backgroundColor: theme.scannerButton,
  },
  label: { textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.scannerButtonLabel },
}));
