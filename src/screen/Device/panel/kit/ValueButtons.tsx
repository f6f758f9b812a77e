import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunValidValsArray } from '#/device/funs';
import type { PictureName } from '#/img/picture';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { usePageDevice } from '../../page/context';

type Props = {
  name: string;
  funNo: FunKey;
  /** Values that it lacks come first. Without it the device's order holds. */
  order?: readonly string[];
  /** A tap on the chosen one sends "0", and echoes are held. */
  clearable?: boolean;
  /** Buttons are words, unless they have a glyph before the word, a picture above it, or are round, as in a sheet. */
  glyph?: (value: string) => GlyphName;
  pictures?: Partial<Record<string, PictureName>>;
  round?: boolean;
};

/**
 * A button for each value of a function that the device has a name for. Nothing for a device without that function. For plain pages and
 * sheets: on a coloured page the buttons can't be read, and a `ChoiceButton` or `ModeControl`s take their place.
 */
export function ValueButtons({ name, funNo, order = [], clearable = false, glyph, pictures, round = false }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const device = usePageDevice();
  const fun = useFun(device, funNo);
  const entries = getDeviceFunValidValsArray(device, funNo).sort((one, other) => order.indexOf(one.value) - order.indexOf(other.value));
  if (entries.length === 0) return null;

  const shape = pictures ? 'card' : round ? 'disc' : 'chip';
  return (
    <View role="radiogroup" aria-label={name} style={[styles.row, round && styles.apart]}>
      {entries.map(({ value, name: word }) => {
        const chosen = value === fun.value;
        const ink = round ? styles.sheetInk : chosen ? styles.chosenInk : styles.ink;
        const picture = pictures?.[value];
        const label = (
          <Text numberOfLines={2} style={[styles.word, ink, pictures && styles.caption]}>
            {word}
          </Text>
        );
        return (
          <Press
            key={value}
            role="radio"
            aria-checked={chosen}
            hitSlop={size(4)}
            onPress={() => fun.send(clearable && chosen ? '0' : value, { hold: clearable })}
          >
            <View style={[styles.key, styles[shape], chosen && styles[`${shape}Chosen`]]}>
              <AppIcon name={glyph?.(value)} size={size(40)} style={ink} />
              {picture ? <CommonImage name={picture} style={styles.picture} /> : null}
              {pictures ? null : label}
            </View>
            {pictures ? label : null}
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: size(20), paddingHorizontal: size(20) },
  apart: { columnGap: size(40) },
  key: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(8),
    borderRadius: size(30),
    borderColor: 'transparent',
  },
  chip: { width: size(210), height: size(80), paddingHorizontal: size(12), borderWidth: size(1), backgroundColor: theme.listCard },
  chipChosen: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  card: { width: size(120), height: size(100), borderWidth: size(2), backgroundColor: theme.valueCard },
  cardChosen: { borderColor: theme.logo, backgroundColor: theme.chosenValueCard },
  // It grows with its word.
  disc: { minWidth: size(80), height: size(80), paddingHorizontal: size(24), borderRadius: size(40) },
  discChosen: { backgroundColor: theme.chosenDisc },
  picture: { width: size(60), height: size(60) },
  word: { flexShrink: 1, textAlign: 'center', fontSize: size(24) },
  caption: { width: size(120), marginTop: size(12) },
  ink: { color: theme.SecondaryTextColor },
  sheetInk: { color: theme.choiceInk },
  chosenInk: { color: theme.categoryRunOn },
}));
