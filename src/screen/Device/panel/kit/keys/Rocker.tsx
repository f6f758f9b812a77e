import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import type { RemoteKey } from '#/device/remoteKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { KeyFace, useKeyName } from './KeyFace';

type Props<Key> = {
  keys: readonly [upper: Key, lower: Key];
  press: (key: Key) => void;
  longPress?: (key: Key) => void;
  /** Stands between the two. */
  label?: string;
  /** In design units. */
  width?: number;
  height?: number;
};

/** A pillar with a key at each end: louder and quieter, next and previous channel. */
export function Rocker<Key extends RemoteKey>({ keys, press, longPress, label, width = 100, height = 260 }: Props<Key>) {
  const styles = useStyles();
  const { size } = useTheme();
  const nameOf = useKeyName();
  const end = (key: Key) => (
    <Press
      aria-label={nameOf(key)}
      pressedStyle={styles.pressed}
      style={styles.end}
      onPress={() => press(key)}
      onLongPress={longPress && (() => longPress(key))}
    >
      <KeyFace of={key} />
    </Press>
  );
  return (
    <View style={[styles.pillar, { width: size(width), height: size(height) }]}>
      {end(keys[0])}
      {label ? (
        <Text aria-hidden style={styles.label}>
          {label}
        </Text>
      ) : null}
      {end(keys[1])}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  pillar: { borderRadius: size(60), overflow: 'hidden', backgroundColor: theme.listCard },
  end: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { backgroundColor: theme.pressedRing },
  label: { textAlign: 'center', fontSize: size(28), color: theme.SecondaryTextColor },
}));
