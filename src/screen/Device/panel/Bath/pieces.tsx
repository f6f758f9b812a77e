import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { confirm } from '#/common/overlay/confirm';
import { applyWrites } from '#/core/home/control';
import type { PictureName } from '#/img/picture';
import { textNow, useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { useTextScale } from '#/platform/textSize';
import { makeStyles, useTheme } from '#/theme/theme';
import { useLabelWidth } from '../kit/useLabelWidth';
import { usePanelDevice } from '../kit/usePanelDevice';
import { colors } from './colors';

/** What the device has used of power and water, as far as it counts them. */
export function ConsumptionLines() {
  const styles = useStyles();
  const t = useText();
  const { reading } = usePanelDevice();
  const lines = [reading('powerconsume', t('power_consumption'), 'kwh'), reading('waterconsume', t('water_consumption1'), 'L')];
  return lines.map((line, index) =>
    line ? (
      <Text key={index} style={styles.line}>
        {line}
      </Text>
    ) : null,
  );
}

type DiscProps = {
  label: string;
  icon?: GlyphName;
  /** A sign for dark ground and one for light, in place of a glyph. */
  signs?: readonly [onDark: PictureName, onLight: PictureName];
  chosen?: boolean;
  disabled?: boolean;
  /** One of several in a row, or a switch of its own. */
  role?: 'radio' | 'switch' | 'button';
  /** Said in place of the label. */
  name?: string;
  onPress: () => void;
};

/** A large round button over its label. The chosen one is filled. */
export function RoundButton({ label, icon, signs, chosen = false, disabled = false, role = 'radio', name = label, onPress }: DiscProps) {
  const styles = useStyles();
  const { scheme, theme, size } = useTheme(colors);
  const labelWidth = useLabelWidth();
  // A chosen disc is light on a dark page, and dark on a light one.
  const onDark = (scheme === 'dark') !== chosen;
  return (
    <Press
      role={role}
      aria-label={name}
      aria-checked={role === 'button' ? undefined : chosen}
      disabled={disabled}
      style={[styles.key, { minWidth: Math.max(size(136), labelWidth(label) + size(12)) }, disabled && styles.dimmed]}
      onPress={() => onPress()}
    >
      <View style={[styles.disc, chosen && styles.chosen]}>
        {signs ? (
          <CommonImage name={signs[onDark ? 0 : 1]} style={styles.sign} />
        ) : (
          <AppIcon name={icon} size={size(60)} color={chosen ? theme.chosenDiscInk : theme.textDefault} />
        )}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Press>
  );
}

/** Buttons side by side. Where long words need more than the page's width, it scrolls. */
export function DiscRow({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <HorizontalScroll style={styles.rowFrame} contentContainerStyle={styles.row}>
      {children}
    </HorizontalScroll>
  );
}

/** The rounded ground of a heater's or shower's buttons. */
export const Arch = ({ children }: { children: ReactNode }) => <View style={useStyles().arch}>{children}</View>;

type CellProps = {
  icon: GlyphName;
  label: string;
  /** The glyph is mint. */
  lit?: boolean;
  /** In place of mint. */
  litColor?: string;
  /** Stands left of the glyph: a short word, or so many dots. */
  mark?: string | number;
  disabled?: boolean;
  /** Without it the cell only shows a state. */
  onPress?: () => void;
  /** It is no switch: a press opens a list. */
  opens?: boolean;
};

/** A function of a fitting, a third of a row wide. */
export function FunctionCell({ icon, label, lit = false, litColor, mark, disabled = false, onPress, opens = false }: CellProps) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const word = typeof mark === 'string' ? mark : '';
  // A long word pushes the glyph aside rather than leave the cell.
  const wordWidth = Math.max(84, 13 * word.length * useTextScale());
  const inside = (
    <>
      <View style={{ left: size(wordWidth - 84) }}>
        <AppIcon name={icon} size={size(60)} color={lit ? (litColor ?? theme.logo) : theme.textDefault} />
        {word ? (
          <View style={[styles.mark, styles.wordPlace, { width: size(wordWidth) }]}>
            <Text numberOfLines={1} style={styles.word}>
              {word}
            </Text>
          </View>
        ) : null}
        {typeof mark === 'number' ? (
          <View style={[styles.mark, styles.dots]}>
            {Array.from({ length: Math.min(mark, 6) }, (_, level) => (
              <View key={level} style={styles.dot} />
            ))}
          </View>
        ) : null}
      </View>
      <Text style={styles.label}>{label}</Text>
    </>
  );
  const state = mark === undefined || mark === '' ? t(lit ? 'on' : 'off') : String(mark);
  const style = [styles.cell, disabled && styles.dimmed];
  if (!onPress)
    return (
      <View accessible role="img" aria-label={`${label}: ${state}`} style={style}>
        {inside}
      </View>
    );
  const semantics = opens
    ? { 'aria-label': `${label}: ${state}` }
    : ({ role: 'switch', 'aria-checked': lit, 'aria-label': label } as const);
  return (
    <Press {...semantics} disabled={disabled} style={style} onPress={() => onPress()}>
      {inside}
    </Press>
  );
}

export const CellGrid = ({ children }: { children: ReactNode }) => <View style={useStyles().grid}>{children}</View>;

/** Switches sterilisation. The light harms people, so the user first says that nobody is there. */
export async function toggleSterilization(deviceId: string, on: boolean) {
  const question = `${textNow('sterilization_tip')}\n${textNow('sure_turn_it_on')}？`;
  const agreed = on || (await confirm({ content: question, okText: textNow('ok1'), closeOnBackdrop: true }));
  if (agreed) applyWrites(deviceId, [{ funNo: 'sterilization', value: !on, hold: true }]);
}

const useStyles = makeStyles(colors, (theme, size) => ({
  line: { marginTop: size(12), textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.text9 },
  rowFrame: { flexGrow: 0, width: size(750), maxWidth: '100%' },
  row: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: size(16) },
  key: { flexGrow: 1, flexBasis: 0, maxWidth: size(240), alignItems: 'center', gap: size(16), paddingHorizontal: size(4) },
  dimmed: { opacity: 0.75 },
  disc: { width: size(120), height: size(120), borderRadius: size(60), alignItems: 'center', justifyContent: 'center' },
  chosen: { backgroundColor: theme.textDefault },
  sign: { width: size(60), height: size(60) },
  label: { textAlign: 'center', fontSize: size(24), color: theme.textDefault },
  arch: {
    width: size(700),
    maxWidth: '100%',
    minHeight: size(580),
    paddingTop: size(120),
    alignItems: 'center',
    gap: size(40),
    borderTopLeftRadius: size(350),
    borderTopRightRadius: size(350),
    ...gradient(theme.arch),
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', width: size(750), maxWidth: '100%', rowGap: size(50) },
  cell: { width: '33.3%', alignItems: 'center', gap: size(30), paddingHorizontal: size(12) },
  mark: { position: 'absolute', right: size(72), top: 0, height: size(60) },
  wordPlace: { justifyContent: 'center' },
  word: { textAlign: 'right', fontSize: size(22), color: theme.categoryRunOn },
  dots: { justifyContent: 'center', gap: size(6) },
  dot: { width: size(8), height: size(8), borderRadius: size(4), backgroundColor: theme.logo },
}));
