import { useRef, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage, type Props as ImageProps } from '#/common/display/CommonImage';
import { unitSizes } from '#/device/kinds';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

type Props = {
  name: string;
  grid: boolean;
  /** Without it the card is plain. */
  picture?: Pick<ImageProps, 'name' | 'uri'>;
  /** Darkens the picture a little. */
  veiled?: boolean;
  /** Stands in the place of the name's pill. */
  title?: ReactNode;
  onPress: () => void;
  onMenu: (button: View) => void;
  /** Its controls, placed absolutely, or below the title of a plain card, which they may make higher. They lie above the card's own button: a screen reader can't reach a button in a button. */
  children?: ReactNode;
};

/** The card of a room or a category in its tab. */
export function PictureCard({ name, grid, picture, veiled, title, onPress, onMenu, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const dots = useRef<View>(null);
  return (
    <View role="group" aria-label={name} style={[styles.card, grid && styles.half]}>
      <Press aria-label={name} style={styles.face} onPress={() => onPress()}>
        {picture ? <CommonImage fills {...picture} /> : null}
        {picture && veiled ? <View style={styles.veil} /> : null}
        {title ?? (
          <Text numberOfLines={1} style={[styles.name, grid && styles.shortName, picture ? styles.onPicture : styles.plain]}>
            {name}
          </Text>
        )}
      </Press>
      <Press
        ref={dots}
        aria-label={t('more')}
        hitSlop={size(30)}
        style={[styles.menu, picture && styles.darkMenu]}
        onPress={() => dots.current && onMenu(dots.current)}
      >
        <CommonImage name={picture ? 'common/dotted' : 'common/dotted_dark'} style={styles.dots} />
      </Press>
      {children}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  card: {
    width: size(unitSizes.wide.w),
    minHeight: size(unitSizes.square.h),
    marginBottom: size(20),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  half: { width: size(unitSizes.square.w) },
  face: { flexGrow: 1, padding: size(30), alignItems: 'flex-start', overflow: 'hidden', borderRadius: size(30) },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: theme.roomVeil },
  name: {
    maxWidth: size(520),
    paddingHorizontal: size(30),
    overflow: 'hidden',
    borderRadius: size(30),
    fontSize: size(28),
    lineHeight: size(60),
  },
  shortName: { maxWidth: size(190), paddingHorizontal: size(18) },
  onPicture: { color: theme.white, backgroundColor: theme.picturePill },
  plain: { color: theme.plainName, backgroundColor: theme.plainPill },
  menu: {
    position: 'absolute',
    top: size(30),
    right: size(30),
    width: size(80),
    height: size(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(25),
  },
  darkMenu: { backgroundColor: theme.picturePill },
  dots: { width: size(60), height: size(60) },
}));
