import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { NarrowText } from '#/common/display/NarrowText';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { useSurface } from './surface';

type Props = {
  title: string;
  /** The second line: a duration, a value. */
  text?: string;
  /** That line says that something runs. */
  lit?: boolean;
  icon?: GlyphName;
  /** One of several that exclude each other, and whether it is the one. */
  chosen?: boolean;
  /** In force, without excluding others. */
  marked?: boolean;
  /** Takes the whole line. */
  wide?: boolean;
  /** A large value at the end. */
  value?: string;
  /** Looks disabled and still takes taps, so that it can say why it refuses. */
  dimmed?: boolean;
  disabled?: boolean;
  /** A small button in the upper right corner. */
  action?: { label: string; onPress: () => void };
  /** A control in the lower right corner, beside what `onPress` answers to: a switch. */
  end?: ReactNode;
  onPress?: () => void;
};

/** A programme, a mode or a function of an appliance. Two share a line of a `TileGrid`. */
export function ChoiceTile(props: Props) {
  const { title, text, lit, icon, chosen, marked = chosen, wide, value, dimmed, disabled = false, action, end, onPress } = props;
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { card, title: ink, value: faint } = useSurface();
  const role = chosen === undefined ? 'button' : 'radio';
  const isArrow = icon === 'common_next';
  const glyph = <AppIcon name={icon} size={size(isArrow ? 32 : 56)} color={marked ? theme.logo : theme.text9} />;
  const titleLine = (
    <NarrowText width={wide ? 480 : 270} numberOfLines={4} style={[styles.title, action && styles.besideAction, { color: ink }]}>
      {title}
    </NarrowText>
  );
  const textLine = text ? (
    <Text numberOfLines={4} style={[styles.text, { color: lit ? theme.categoryRunOn : faint }]}>
      {text}
    </Text>
  ) : null;
  const hasFoot = !!icon || !!end;
  const words = wide ? (
    <>
      {isArrow ? null : glyph}
      <View style={styles.words}>
        {titleLine}
        {textLine}
      </View>
      {value ? <Text style={[styles.value, { color: ink }]}>{value}</Text> : null}
      {isArrow ? glyph : null}
    </>
  ) : (
    <View style={[styles.words, hasFoot && styles.spread]}>
      {titleLine}
      {hasFoot ? (
        // The title has the whole width, for in some languages it is one long word.
        <View style={styles.foot}>
          <View style={styles.footText}>{textLine}</View>
          {end ? <View style={styles.endRoom} /> : glyph}
        </View>
      ) : (
        textLine
      )}
    </View>
  );
  return (
    <View style={[styles.tile, wide && styles.wide, { backgroundColor: card }, (dimmed || disabled) && styles.dimmed]}>
      {onPress ? (
        <Press
          role={role}
          aria-checked={chosen}
          aria-label={[title, text, value].filter(Boolean).join(' ')}
          disabled={disabled}
          style={styles.body}
          onPress={() => onPress()}
        >
          {words}
        </Press>
      ) : (
        <View style={styles.body}>{words}</View>
      )}
      {end ? <View style={styles.end}>{end}</View> : null}
      {marked ? (
        <View aria-hidden style={styles.mark}>
          <AppIcon name="home_select" size={size(24)} color={theme.white} />
        </View>
      ) : null}
      {action ? (
        <Press disabled={disabled} hitSlop={size(20)} style={styles.action} onPress={() => action.onPress()}>
          <Text numberOfLines={1} style={styles.actionLabel}>
            {action.label}
          </Text>
        </Press>
      ) : null}
    </View>
  );
}

/** With a `name` its tiles exclude each other. */
export function TileGrid({ name, children }: { name?: string; children: ReactNode }) {
  return (
    <View role={name ? 'radiogroup' : undefined} aria-label={name} style={useStyles().grid}>
      {children}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  grid: {
    width: size(694),
    maxWidth: '100%',
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: size(20),
  },
  tile: {
    // Two tiles fit beside each other with a gap, however widths are rounded.
    width: '48%',
    minHeight: size(186),
    borderRadius: size(30),
    flexDirection: 'row',
    overflow: 'hidden',
    boxShadow: theme.cardShadow,
  },
  wide: { width: '100%', minHeight: size(140) },
  dimmed: { opacity: 0.75 },
  body: { flex: 1, paddingVertical: size(28), paddingHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  words: { flex: 1, gap: size(12) },
  title: { fontSize: size(28), fontWeight: '500' },
  besideAction: { marginTop: size(34) },
  text: { fontSize: size(24), fontVariant: ['tabular-nums'] },
  value: { fontSize: size(50), fontVariant: ['tabular-nums'] },
  spread: { alignSelf: 'stretch', justifyContent: 'space-between' },
  foot: { minHeight: size(56), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  footText: { flex: 1 },
  endRoom: { width: size(84) },
  end: { position: 'absolute', right: size(28), bottom: size(28), height: size(56), justifyContent: 'center' },
  mark: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: size(48),
    height: size(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: size(24),
    backgroundColor: theme.logo,
    pointerEvents: 'none',
  },
  action: {
    position: 'absolute',
    top: size(14),
    right: size(14),
    maxWidth: size(290),
    height: size(46),
    paddingHorizontal: size(18),
    justifyContent: 'center',
    borderRadius: size(23),
    backgroundColor: theme.chosenTint,
  },
  actionLabel: { fontSize: size(22), color: theme.tileAction },
}));
