import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { halo } from '#/common/display/halo';
import { Press } from '#/common/button/Press';
import type { Direction, RemoteKey } from '#/device/remoteKey';
import { vibrate } from '#/platform/vibrate';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { colors } from './colors';
import { KeyFace, useKeyName } from './KeyFace';
import { useHold, type Hold } from './useHold';

type Props<Key> = {
  /** A direction without glyph or dot has an arrow. */
  keys: Record<Direction, Key>;
  press: (key: Key) => void;
  /** With it a long press is never a press, whichever key is held. */
  hold?: Hold<Key>;
  vibrates?: boolean;
  /** In design units. */
  diameter?: number;
  centre?: number;
  centreText?: number;
};

/** The quarters of a disc that is turned by 45 degrees, in the order in which they are laid out. */
const quarters = [
  { direction: 'up', turn: 0 },
  { direction: 'right', turn: 90 },
  { direction: 'left', turn: -90 },
  { direction: 'down', turn: 180 },
] as const;

/** Four directions round a centre key, on a soft blue light. */
export function RingPad<Key extends RemoteKey>({ keys, press, hold, vibrates, diameter = 500, centre = 240, centreText = 36 }: Props<Key>) {
  const styles = useStyles();
  const { scheme, theme, size } = useTheme(colors);
  const nameOf = useKeyName();
  const holding = useHold(hold);
  // In a low window the header would cut a larger one.
  const light = useIsLow() ? 740 : 1100;
  // From the disc's centre to the middle of the ring, along each side of a quarter.
  const reach = (diameter + centre) / 4 / Math.SQRT2;

  const handlers = (key: Key) => ({
    'aria-label': nameOf(key),
    onPress: () => {
      if (vibrates) vibrate(100);
      press(key);
    },
    ...holding(key),
  });
  const round = (units: number) => ({ width: size(units), height: size(units), borderRadius: size(units / 2) });

  return (
    <View style={[styles.pad, round(diameter)]}>
      <View style={[styles.light, round(light), { opacity: scheme === 'dark' ? 0.24 : 0.22 }]} />
      <View style={[styles.disc, round(diameter)]}>
        {quarters.map(({ direction, turn }) => {
          const key = keys[direction];
          const across = direction === 'up' || direction === 'left' ? { right: size(reach) } : { left: size(reach) };
          const along = direction === 'up' || direction === 'right' ? { bottom: size(reach) } : { top: size(reach) };
          return (
            <Press key={direction} {...handlers(key)} pressedStyle={styles.pressed} style={styles.quarter}>
              <View style={[styles.sign, across, along, { transform: [{ rotate: '-45deg' }] }]}>
                {key.glyph || key.dot ? (
                  <KeyFace of={key} glyphSize={60} dotSize={14} color={theme.SecondaryTextColor} />
                ) : (
                  <AppIcon name="video_arrow" size={size(60)} color={theme.textDefault} style={{ transform: [{ rotate: `${turn}deg` }] }} />
                )}
              </View>
            </Press>
          );
        })}
      </View>
      <Press {...handlers(keys.centre)} pressedStyle={styles.pressed} style={[styles.centre, round(centre)]}>
        <KeyFace of={keys.centre} glyphSize={80} textSize={centreText} />
      </Press>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme) => ({
  // Its light lies under the keys around it.
  pad: { zIndex: -1, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  light: {
    position: 'absolute',
    pointerEvents: 'none',
    ...halo(theme.television),
  },
  disc: { flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden', transform: [{ rotate: '45deg' }], backgroundColor: theme.ring },
  quarter: { width: '50%', height: '50%' },
  pressed: { backgroundColor: theme.pressedRing },
  sign: { position: 'absolute', width: 0, height: 0, alignItems: 'center', justifyContent: 'center' },
  centre: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.centreKey,
    boxShadow: theme.cardShadow,
  },
}));
