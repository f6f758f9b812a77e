import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

type Props = {
  title: string;
  /** The key is bound. */
  status?: boolean;
  /** It stands at the right edge, with its bar after the title. */
  right?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The mark of one key on a landscape face, such as the intercom panel's. */
export function SwitchBtnHor({ title, status, right, style }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.mark, right && styles.right, style]}>
      <View style={[styles.bar, status && styles.boundBar]} />
      <Text style={[styles.title, status && styles.boundTitle]}>{title}</Text>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mark: { flexDirection: 'row', alignItems: 'center', gap: size(16) },
  right: { flexDirection: 'row-reverse' },
  bar: { width: size(10), height: size(50), borderRadius: size(5), backgroundColor: theme.btnBgColor },
  boundBar: { backgroundColor: theme.btnActiveBgColor },
  title: { fontSize: size(24), color: theme.text9 },
  boundTitle: { color: theme.textDefault },
}));
