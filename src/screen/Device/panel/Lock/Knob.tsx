import { useEffect } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AppIcon } from '#/common/display/AppIcon';
import { halo } from '#/common/display/halo';
import { usePagerLock } from '#/common/slider/pagerLock';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { Behind } from '../../page/Behind';
import { colors } from './colors';

export const SETTLE_MS = 300;
const settling = { duration: SETTLE_MS, easing: Easing.out(Easing.cubic) };

// In design units.
const KNOB = 150;
const RIM = 10;
const TRAVEL = 350;
const HALO = 860;

type Props = {
  /** As the home says. It alone decides colour and glyph. */
  open: boolean;
  /** Nobody knows whether it is still so. */
  isPast: boolean;
  /** What has been asked for and not yet answered. The knob waits at that end. */
  aim?: 'open' | 'close';
  slides: boolean;
  /** The middle of its upper edge, from the page's upper left corner and in points. Its glow appears once that is known. */
  edge: false | { x: number; y: number };
  /** It was let go beyond half of its way. */
  onSlid: () => void;
  /** Once for a drag that moves nothing. */
  onBlocked?: () => void;
};

/** Rests at the top while the door is locked. Not on `useDragGesture`, whose controls also take a tap: a tap must not open a door. */
export function Knob({ open, isPast, aim, slides, edge, onSlid, onBlocked }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, scheme, size } = useTheme(colors);
  const hold = usePagerLock();
  const travel = size(TRAVEL);
  const rest = Number(aim ? aim === 'open' : open);
  const place = useSharedValue(rest);
  /** Where the knob rested when the finger took it. */
  const from = useSharedValue(rest);
  useEffect(() => place.set(withTiming(rest, settling)), [place, rest]);

  const fingerFrom = useSharedValue(0);
  const follow = ({ absoluteY }: { absoluteY: number }) => {
    'worklet';
    if (slides && from.get() === rest) place.set(Math.min(1, Math.max(0, rest + (absoluteY - fingerFrom.get()) / travel)));
  };
  const pan = Gesture.Pan()
    .minDistance(1)
    .maxPointers(1)
    .onBegin(({ absoluteY }) => {
      'worklet';
      from.set(rest);
      fingerFrom.set(absoluteY);
      scheduleOnRN(hold, true);
    })
    .onStart((finger) => {
      'worklet';
      if (onBlocked) scheduleOnRN(onBlocked);
      // A slow phone notices a quick slide only here, when it is all but over.
      follow(finger);
    })
    .onUpdate(follow)
    .onEnd((_, released) => {
      'worklet';
      // If the door has changed under the finger, the slide would now mean the opposite.
      const slid = released && slides && from.get() === rest && Math.abs(place.get() - rest) > 0.5;
      if (slid) scheduleOnRN(onSlid);
      else place.set(withTiming(rest, settling));
    })
    .onFinalize(() => {
      'worklet';
      scheduleOnRN(hold, false);
    });

  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: place.get() * travel }] }));
  const color = isPast ? theme.lockMark : open ? theme.unlocked : theme.locked;
  const glow = edge && { left: edge.x - size(HALO) / 2, top: edge.y + size(RIM + (KNOB - HALO) / 2) };
  return (
    <View style={styles.frame}>
      {isPast || !glow ? null : (
        <Behind>
          <Animated.View style={[styles.halo, glow, halo(color), { opacity: scheme === 'dark' ? 0.2 : 0.3 }, moved]} />
        </Behind>
      )}
      <View style={styles.track}>
        <AppIcon name="list_block_lock" size={size(64)} color={theme.lockMark} style={!open && styles.hidden} />
        <AppIcon name="door_lock_slide" size={size(48)} color={theme.lockMark} style={open && styles.turned} />
        <AppIcon name="list_block_lock_on" size={size(64)} color={theme.lockMark} style={open && styles.hidden} />
      </View>
      <GestureDetector gesture={pan}>
        <Animated.View
          accessible
          role="img"
          aria-label={t(isPast ? 'offline' : open ? 'unlocked' : 'lock_sucess_closed')}
          aria-busy={!!aim}
          style={[styles.knob, { backgroundColor: color }, moved]}
        >
          {aim ? (
            <ActivityIndicator aria-hidden color={theme.white} />
          ) : (
            <AppIcon name={open ? 'list_block_lock_on' : 'list_block_lock'} size={size(72)} color={theme.white} />
          )}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  frame: { width: size(KNOB) + 2 * size(RIM), height: size(KNOB) + size(TRAVEL) + 2 * size(RIM) },
  track: {
    flex: 1,
    paddingVertical: size(RIM + 43),
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: size(KNOB),
    backgroundColor: theme.sliderBgColor,
  },
  hidden: { opacity: 0 },
  turned: { transform: [{ rotate: '180deg' }] },
  halo: {
    position: 'absolute',
    width: size(HALO),
    height: size(HALO),
  },
  knob: {
    position: 'absolute',
    top: size(RIM),
    left: size(RIM),
    width: size(KNOB),
    height: size(KNOB),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(KNOB),
  },
}));
