import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { PanelSheet, type Opened, type Tint } from './PanelSheet';

/** With an `icon` a disc, else a pill. */
export type FunChoiceEntry = { value: string | number; label: string; icon?: GlyphName };

type Props<Entry> = Opened & {
  name: string;
  configList: readonly Entry[];
  currentValue?: string | number;
  /** In place of `currentValue`, for entries that are each a switch of their own. */
  isOn?: (entry: Entry) => boolean;
  /** A thin mask lies over the page. */
  veiled?: boolean;
  /** The strip neither closes itself nor sends anything. */
  confirm: (entry: Entry) => void;
  tint?: Tint;
};

const choiceColors = (theme: typeof colors.dark) => ({
  rest: theme.choice,
  ink: theme.choiceInk,
  chosen: theme.chosen,
  chosenInk: theme.chosenInk,
});

/** Beside each disc, by how many there are. */
const margins = [0, 0, 90, 60];

/** The option sheet: a strip from below for choosing one value of a function. */
export function CommonFunNoModal<Entry extends FunChoiceEntry>({ configList, currentValue, isOn, confirm, ...sheet }: Props<Entry>) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  // A tinted sheet is deep in both schemes. On a plain one the pills are light in both.
  const discs = choiceColors(sheet.tint ? colors.dark : theme);
  const pills = sheet.tint ? { ...discs, rest: theme.tintedPill } : choiceColors(colors.light);
  // The labels are wider than the discs, and have room in their margins.
  const discWidth = size(80 + 2 * (margins[configList.length] ?? 40));
  return (
    <PanelSheet {...sheet} contextHeight={248} clear={!sheet.veiled} style={styles.sheet}>
      <HorizontalScroll role={isOn ? 'group' : 'radiogroup'} contentContainerStyle={styles.entries}>
        {configList.map((entry) => {
          const chosen = isOn ? isOn(entry) : String(entry.value) === String(currentValue);
          const tints = entry.icon ? discs : pills;
          const [backgroundColor, color] = chosen ? [tints.chosen, tints.chosenInk] : [tints.rest, tints.ink];
          return (
            <Press
              key={entry.value}
              role={isOn ? 'switch' : 'radio'}
              aria-checked={chosen}
              hitSlop={{ top: size(12), bottom: size(12) }}
              onPress={() => confirm(entry)}
            >
              {entry.icon ? (
                <View style={[styles.column, { minWidth: discWidth }]}>
                  <View style={[styles.disc, { backgroundColor }]}>
                    <AppIcon name={entry.icon} size={size(60)} color={color} />
                  </View>
                  <Text style={[styles.label, { color: discs.ink }]}>{entry.label}</Text>
                </View>
              ) : (
                <View style={[styles.pill, { backgroundColor }]}>
                  <Text style={[styles.word, { color }]}>{entry.label}</Text>
                </View>
              )}
            </Press>
          );
        })}
      </HorizontalScroll>
    </PanelSheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  sheet: { backgroundColor: theme.choiceSheet, boxShadow: theme.barShadow },
  entries: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: size(15) },
  column: { alignItems: 'center', gap: size(24), paddingHorizontal: size(10) },
  disc: { width: size(80), height: size(80), borderRadius: size(40), alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: size(24) },
  pill: { height: size(64), marginHorizontal: size(20), paddingHorizontal: size(42), justifyContent: 'center', borderRadius: size(32) },
  word: { fontSize: size(28) },
}));
