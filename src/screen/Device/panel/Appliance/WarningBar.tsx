import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** A line across the top of the page: a fault, or what must not be done now. */
export function WarningBar({ text }: { text: string | undefined }) {
  const styles = useStyles();
  return text ? (
    <View role="alert" style={styles.bar}>
      <CommonImage name="panel/oven/tip" style={styles.sign} />
      <Text style={styles.text}>{text}</Text>
    </View>
  ) : null;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  bar: {
    alignSelf: 'stretch',
    minHeight: size(80),
    paddingVertical: size(16),
    paddingHorizontal: size(28),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(16),
    backgroundColor: theme.warning,
  },
  sign: { width: size(40), height: size(40) },
  text: { flexShrink: 1, fontSize: size(28), color: theme.white },
}));
