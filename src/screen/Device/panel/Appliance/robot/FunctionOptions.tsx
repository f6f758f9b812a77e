/*
 * Draws options as a row of discs of which one is lit, and reports the value of a pressed disc. It
 * keeps no state: the caller's `chosen` alone moves the light. A press on the lit disc is reported
 * too, so callers that want no repeated write compare the values themselves.
 */
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  name: string;
  /**
   * `value` is also the React key, so it must be unique within the list.
   */
  options: readonly { value: string; text: TextKey; icon: GlyphName }[];
  chosen: string;
  onChoose: (value: string) => void;
};

/** Values as discs with their glyphs, side by side in a sheet. */
export function FunctionOptions({ name, options, chosen, onChoose }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  return (
    <View role="radiogroup" aria-label={name} style={styles.row}>
      {options.map(({ value, text, icon }) => {
        // A `chosen` that matches no option leaves all discs unlit, which is not an error.
        const on = value === chosen;
        return (
          <Press key={value} role="radio" aria-checked={on} style={styles.option} onPress={() => onChoose(value)}>
            <View style={[styles.disc, on && styles.on]}>
              <AppIcon name={icon} size={size(56)} color={on ? theme.white : theme.text9} />
            </View>
            <Text style={styles.label}>{t(text)}</Text>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * The disc is round because its radius, 55, is half of its side of 110.
 */
const useStyles = makeStyles((theme, size) => ({
  row: { flexDirection: 'row', justifyContent: 'space-around', paddingHorizontal: size(20), paddingBottom: size(40) },
  option: { flex: 1, alignItems: 'center', gap: size(16), paddingHorizontal: size(4) },
  disc: {
    width: size(110),
    height: size(110),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(55),
    backgroundColor: theme.circIconBgColor,
  },
  on: { backgroundColor: theme.logo },
  label: { textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
}));
