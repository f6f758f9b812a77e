import { Text, View } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { AppIcon } from '../display/AppIcon';
import { Press } from '../button/Press';
import { Chip } from './Chip';

export type ChipOption = { value: string; label: string };

export const chipOf = ({ uuid, name }: { uuid: string; name: string }): ChipOption => ({ value: uuid, label: name });

type Props = {
  title: string;
  /** It stands under another heading. */
  minor?: boolean;
  options: readonly ChipOption[];
  chosen: readonly (string | undefined)[];
  /** Only one can be chosen. In both cases the owner decides what a press changes: see `toggled`. */
  single?: boolean;
  /** The chips stay narrow, and long labels run inside them. */
  narrow?: boolean;
  /** A last chip with a plus. */
  add?: { label: string; onPress: () => void };
  onPress: (value: string) => void;
};

/** A caption and, in rows that wrap, the chips that it is about. */
export function ChipSection({ title, minor = false, options, chosen, single = false, narrow = false, add, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const reach = { top: size(7), bottom: size(7), left: size(15), right: size(15) };
  return (
    <View role={single ? 'radiogroup' : 'group'} aria-label={title}>
      <Text numberOfLines={1} style={minor ? styles.minor : styles.title}>
        {title}
      </Text>
      <View style={styles.chips}>
        {options.map(({ value, label }) => (
          <Chip key={value} label={label} on={chosen.includes(value)} single={single} narrow={narrow} onPress={() => onPress(value)} />
        ))}
        {add ? (
          <Press aria-label={add.label} hitSlop={reach} style={styles.add} onPress={() => add.onPress()}>
            <AppIcon name="common_create" size={size(32)} color={theme.iconFalseColor} />
          </Press>
        ) : null}
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  title: { fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  minor: { fontSize: size(24), color: theme.hintTextColor },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: size(30), rowGap: size(14), marginTop: size(20), marginBottom: size(44) },
  // As large as a chip.
  add: {
    width: size(96),
    height: size(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(16),
    backgroundColor: theme.chip,
  },
}));
