import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from './colors';
import { useSurface } from './surface';

type Props = {
  title: string;
  /** The second line: a duration, a value. */
  text?: string;
  icon?: GlyphName;
  /** One of several that exclude each other, and whether it is the one. */
  chosen?: boolean;
  /** Looks disabled and still takes taps, so that it can say why it refuses. */
  dimmed?: boolean;
  disabled?: boolean;
  /** A small key in the upper right corner. */
  action?: { label: string; onPress: () => void };
  /** Stands at the end of the second line: a switch. */
  children?: ReactNode;
  onPress?: () => void;
};

/** A programme, a mode or a function of an appliance. Two share a line of a `TileGrid`. */
export function ChoiceTile({ title, text, icon, chosen, dimmed, disabled = false, action, children, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const { card, title: ink, value } = useSurface();
  const role = chosen === undefined ? 'button' : 'radio';
  const words = (
    <>
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.title, action && styles.besideAction, { color: ink }]}>
          {title}
        </Text>
        {text ? (
          <Text numberOfLines={2} style={[styles.text, { color: value }]}>
            {text}
          </Text>
        ) : null}
      </View>
      <AppIcon name={icon} size={size(56)} color={chosen ? theme.logo : theme.text9} />
      {children}
    </>
  );
  return (
    <View style={[styles.tile, { backgroundColor: card }, (dimmed || disabled) && styles.dimmed]}>
      {onPress ? (
        <Press
          role={role}
          aria-checked={chosen}
          aria-label={text ? `${title} ${text}` : title}
          disabled={disabled}
          style={styles.body}
          onPress={() => onPress()}
        >
          {words}
        </Press>
      ) : (
        <View style={styles.body}>{words}</View>
      )}
      {chosen ? (
        <View aria-hidden style={styles.mark}>
          <AppIcon name="home_select" size={size(24)} color={theme.btnFontColor} />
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
  grid: { width: size(694), maxWidth: '100%', alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: size(20) },
  tile: {
    // Two and their gap, whatever the rounding.
    width: '48.5%',
    minHeight: size(186),
    borderRadius: size(30),
    overflow: 'hidden',
    boxShadow: theme.cardShadow,
  },
  dimmed: { opacity: 0.5 },
  body: { flex: 1, paddingVertical: size(28), paddingHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  words: { flex: 1, gap: size(12) },
  title: { fontSize: size(28), fontWeight: '500' },
  besideAction: { marginTop: size(34) },
  text: { fontSize: size(24), fontVariant: ['tabular-nums'] },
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
