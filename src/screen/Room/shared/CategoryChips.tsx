import { Text, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { JumpRow } from './JumpRow';
import type { CategorySection } from './sections';

type Props = {
  groups: readonly CategorySection[];
  chosen?: { key: string };
  style?: StyleProp<ViewStyle>;
  onPress: (key: string) => void;
  onLongPress?: () => void;
};

/** One chip for each category of a list below. */
export function CategoryChips({ groups, chosen, style, onPress, onLongPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const chosenKey = (groups.find(({ key }) => key === chosen?.key) ?? groups[0])?.key;
  return (
    <JumpRow
      items={groups}
      target={chosen}
      style={style}
      button={({ key, name, category }) => {
        const isChosen = key === chosenKey;
        const color = isChosen ? theme.categoryRunOn : theme.title;
        return (
          <Press
            aria-current={isChosen}
            hitSlop={{ top: size(12), bottom: size(12) }}
            style={[styles.chip, isChosen ? styles.chosen : styles.resting]}
            onPress={() => onPress(key)}
            onLongPress={onLongPress}
          >
            <AppIcon name={category?.iconIndex} size={size(32)} color={color} />
            <Text style={[styles.name, isChosen && styles.chosenName, { color }]}>{name}</Text>
          </Press>
        );
      }}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  chip: {
    height: size(64),
    paddingHorizontal: size(28),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(12),
    borderRadius: size(32),
  },
  resting: { backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  chosen: { backgroundColor: theme.musicTabSelectedBg },
  name: { fontSize: size(26), userSelect: 'none' },
  chosenName: { fontWeight: '500' },
}));
