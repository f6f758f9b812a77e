import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles, useTheme } from '#/theme/theme';
import { Press } from '../button/Press';
import { colors } from '../colors';
import { AppIcon, type GlyphName } from '../display/AppIcon';
import { PageBody } from '../page/PageBody';

export type GridIcon = { icon: GlyphName; /** Its caption, and its name for a screen reader. */ label: string };

type Props<Item> = {
  name: string;
  icons: readonly Item[];
  /** The glyph that is marked. One that the grid lacks marks nothing. */
  chosen?: string;
  /** Colour of all glyphs, or a function that gives each its own. */
  color?: string | ((item: Item) => string);
  hideLabels?: boolean;
  onPress: (item: Item) => void;
};

/** The body of a page on which one glyph is chosen: four in a row. */
export function IconGrid<Item extends GridIcon>({ name, icons, chosen, color, hideLabels, onPress }: Props<Item>) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <PageBody>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + size(40) }}>
        <View role="radiogroup" aria-label={name} style={styles.grid}>
          {icons.map((item) => (
            <Press
              key={item.icon}
              role="radio"
              aria-label={item.label}
              aria-checked={item.icon === chosen}
              style={styles.cell}
              onPress={() => onPress(item)}
            >
              <View style={[styles.square, item.icon === chosen && styles.chosen]}>
                <AppIcon
                  name={item.icon}
                  size={size(60)}
                  color={typeof color === 'function' ? color(item) : (color ?? theme.textDefault)}
                />
              </View>
              {hideLabels ? null : (
                <Text numberOfLines={3} style={styles.label}>
                  {item.label}
                </Text>
              )}
            </Press>
          ))}
        </View>
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  grid: {
    width: '100%',
    maxWidth: size(1000),
    paddingVertical: size(28),
    paddingHorizontal: size(14),
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: size(30),
  },
  cell: { width: '25%', alignItems: 'center', gap: size(8) },
  square: {
    width: size(100),
    height: size(100),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(24),
    borderWidth: size(2),
    borderColor: 'transparent',
  },
  chosen: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  label: { paddingHorizontal: size(4), textAlign: 'center', fontSize: size(22), lineHeight: size(30), color: theme.listTextSub },
}));
