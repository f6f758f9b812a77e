import { Text, View } from 'react-native';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from '../colors';
import { AppIcon } from '../display/AppIcon';
import { Press } from '../button/Press';
import { RunningText } from '../display/RunningText';

export type ChipOption = { value: string; label: string };

export const chipOf = ({ uuid, name }: { uuid: string; name: string }): ChipOption => ({ value: uuid, label: name });

type Props = {
  title: string;
  /** It stands under another heading. */
  minor?: boolean;
  options: readonly ChipOption[];
  chosen: readonly (string | undefined)[];
  /** One excludes the others. What a press does is the owner's matter either way: see `toggled`. */
  single?: boolean;
  /** Long labels run inside a narrow chip. */
  narrow?: boolean;
  /** A last chip with a plus. */
  add?: { label: string; onPress: () => void };
  onPress: (value: string) => void;
};

/** A caption and, in rows that wrap, the chips that it is about. */
export function ChipSection({ title, minor = false, options, chosen, single = false, narrow = false, add, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const reach = { top: size(11), bottom: size(11), left: size(15), right: size(15) };
  return (
    <View role={single ? 'radiogroup' : 'group'} aria-label={title}>
      <Text numberOfLines={1} style={minor ? styles.minor : styles.title}>
        {title}
      </Text>
      <View style={styles.chips}>
        {options.map(({ value, label }) => {
          const on = chosen.includes(value);
          return (
            <Press
              key={value}
              role={single ? 'radio' : 'checkbox'}
              aria-checked={on}
              aria-label={label}
              hitSlop={reach}
              style={[styles.chip, on && styles.on]}
              onPress={() => onPress(value)}
            >
              <Label on={on} narrow={narrow} text={label} />
            </Press>
          );
        })}
        {add ? (
          <Press aria-label={add.label} hitSlop={reach} style={[styles.chip, styles.add]} onPress={() => add.onPress()}>
            <AppIcon name="common_create" size={size(32)} color={theme.iconFalseColor} />
          </Press>
        ) : null}
      </View>
    </View>
  );
}

function Label({ text, on, narrow }: { text: string; on: boolean; narrow: boolean }) {
  const styles = useStyles();
  const style = [styles.label, on && styles.onLabel];
  return narrow ? (
    <View style={styles.narrow}>
      <RunningText style={style} gap={25} pace={20} rest={3000}>
        {text}
      </RunningText>
    </View>
  ) : (
    <Text numberOfLines={1} style={style}>
      {text}
    </Text>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  title: { fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  minor: { fontSize: size(24), color: theme.hintTextColor },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: size(30), rowGap: size(22), marginTop: size(20), marginBottom: size(44) },
  // The unseen border keeps a chip's width when it is chosen, so that none jumps to another row.
  chip: {
    maxWidth: '100%',
    height: size(56),
    paddingHorizontal: size(22),
    justifyContent: 'center',
    borderRadius: size(16),
    borderWidth: size(1),
    borderColor: 'transparent',
    backgroundColor: theme.chip,
  },
  on: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  add: { width: size(96), alignItems: 'center' },
  narrow: { maxWidth: size(190) },
  label: { fontSize: size(24), color: theme.text9 },
  onLabel: { color: theme.musicTabSelectText },
}));
