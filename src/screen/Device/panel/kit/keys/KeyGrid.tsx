import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import type { RemoteKey } from '#/device/remoteKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { KeyFace, useKeyName } from './KeyFace';

/** A disc with a glyph, a card as on a number pad, an outlined word, or a part of a row that is one long pill. */
type Shape = 'disc' | 'card' | 'word' | 'part';

type Props<Key> = {
  /** Row by row. An empty place is null. */
  keys: readonly (Key | null)[];
  press: (key: Key) => void;
  longPress?: (key: Key) => void;
  columns: number;
  shape?: Shape;
  /** Of a key, in design units. */
  width?: number;
  height?: number;
  textSize?: number;
  /** The names stand under the discs. */
  captions?: boolean;
  /** A second line on a card, such as the letters of a digit. */
  below?: (key: Key) => string | undefined;
  /** Of one key's glyph or text. */
  colorOf?: (key: Key) => string | undefined;
  rowGap?: number;
  style?: StyleProp<ViewStyle>;
};

const usual = {
  disc: { width: 100, height: 100, textSize: 36 },
  card: { width: 180, height: 180, textSize: 32 },
  word: { width: 200, height: 80, textSize: 26 },
  part: { width: 0, height: 120, textSize: 32 },
};

/** Keys in equal columns, which share the width. With as many columns as keys it is a row. */
export function KeyGrid<Key extends RemoteKey>({ keys, press, longPress, columns, shape = 'disc', captions, below, ...rest }: Props<Key>) {
  const styles = useStyles();
  const { size } = useTheme();
  const nameOf = useKeyName();
  const { width = usual[shape].width, height = usual[shape].height, textSize = usual[shape].textSize, colorOf, rowGap = 20, style } = rest;
  const rows = Array.from({ length: Math.ceil(keys.length / columns) }, (_, row) =>
    Array.from({ length: columns }, (_each, column) => keys[row * columns + column]),
  );
  const frame = { width: size(width), height: size(height) };

  function cell(key: Key | null | undefined, place: number) {
    if (!key) return <View key={place} style={captions ? styles.captioned : { width: size(width) }} />;
    const second = below?.(key);
    const face = [
      styles.key,
      styles[shape],
      shape === 'part' && place > 0 && styles.next,
      frame,
      key.background ? { backgroundColor: key.background } : null,
    ];
    return (
      <Press
        key={place}
        aria-label={nameOf(key)}
        pressedStyle={captions ? undefined : styles.pressed}
        style={captions ? styles.captioned : face}
        onPress={() => press(key)}
        onLongPress={longPress && (() => longPress(key))}
      >
        {captions ? (
          <>
            <View style={face}>
              <KeyFace of={key} textSize={textSize} color={colorOf?.(key)} />
            </View>
            <Text numberOfLines={2} style={styles.caption}>
              {nameOf(key)}
            </Text>
          </>
        ) : (
          <>
            <KeyFace of={key} textSize={textSize} color={colorOf?.(key)} lines={shape === 'word' ? 1 : 2} />
            {second ? <Text style={styles.below}>{second}</Text> : null}
          </>
        )}
      </Press>
    );
  }

  return (
    <View style={[styles.grid, { rowGap: size(rowGap) }, style]}>
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, shape === 'part' && styles.pill]}>
          {row.map(cell)}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  grid: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  key: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  pressed: { backgroundColor: theme.pressedRing },
  disc: { borderRadius: size(1000) },
  card: { borderRadius: size(20) },
  part: { flex: 1, boxShadow: undefined },
  next: { borderLeftWidth: size(1), borderColor: theme.listLine },
  pill: { borderRadius: size(60), overflow: 'hidden' },
  word: {
    paddingHorizontal: size(8),
    borderRadius: size(10),
    borderWidth: size(1),
    borderColor: theme.wordKeyEdge,
    backgroundColor: theme.wordKey,
    boxShadow: undefined,
  },
  captioned: { flex: 1, alignItems: 'center', gap: size(8) },
  caption: { textAlign: 'center', fontSize: size(24), color: theme.SecondaryTextColor },
  below: { fontSize: size(32), color: theme.SecondaryTextColor },
}));
