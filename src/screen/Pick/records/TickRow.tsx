import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { makeStyles } from '#/theme/theme';
import { Tick } from './Tick';

type Props = {
  name?: string;
  /** A second, quieter line. */
  below?: string;
  on: boolean;
  /** One of several that exclude each other. */
  single?: boolean;
  onPress: () => void;
  /** Its height, and the room at its sides. */
  style?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
};

/** A row with a tick at its end. */
export function TickRow({ name, below, on, single, onPress, style, nameStyle }: Props) {
  const styles = useStyles();
  return (
    <Press
      role={single ? 'radio' : 'checkbox'}
      aria-label={[name, below].filter(Boolean).join(', ')}
      aria-checked={on}
      activeOpacity={0.5}
      style={[styles.row, style]}
      onPress={() => onPress()}
    >
      <View style={styles.words}>
        {name ? (
          <Text numberOfLines={1} style={[styles.name, nameStyle]}>
            {name}
          </Text>
        ) : null}
        {below ? (
          <Text numberOfLines={1} style={styles.below}>
            {below}
          </Text>
        ) : null}
      </View>
      <Tick on={on} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(100), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  words: { flex: 1, gap: size(8) },
  name: { fontSize: size(28), color: theme.listTextMain },
  below: { fontSize: size(24), color: theme.listTextSub },
}));
