import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View, type GestureResponderEvent, type ViewProps } from 'react-native';
import { MotionView } from '#/platform/motion';
import { slidesAcross } from '#/platform/sheet';
import { swallowClick } from '#/platform/strayClick';
import { makeStyles, useTheme } from '#/theme/theme';
import { InSwipeRowContext, usePagerLock } from '../slider/pagerLock';
import { touchOf } from '../slider/touchOf';
import { Press } from './Press';
import { useTransitionStyle } from './useTransitionStyle';

type Props = {
  name: string;
  value: boolean;
  /** The switch stays where it is until `value` changes, so its owner may ask first, or refuse. */
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** For a tile or a card; the other size is for rows. */
  small?: boolean;
  /** For a switch on a picture or a coloured page. */
  onPicture?: boolean;
  /** Colour of the track while the switch is off, for instance to mark a fault. */
  offColor?: string;
};

const sizes = { row: { width: 90, height: 54, thumb: 46 }, small: { width: 84, height: 48, thumb: 36 } };
/** How long a tap shows the thumb pressed before `onValueChange` is called, in ms. */
const PULSE = 100;
/** How far a finger may move and still tap, in points. */
const SLOP = 6;

export function ToggleSwitch({ name, value, onValueChange, disabled = false, small = false, onPicture = false, offColor }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const glide = useTransitionStyle(250);
  const [pulsing, setPulsing] = useState(false);
  const report = useEffectEvent(() => {
    setPulsing(false);
    onValueChange(!value);
  });
  useEffect(() => {
    if (!pulsing) return;
    const timer = setTimeout(() => report(), PULSE);
    return () => clearTimeout(timer);
  }, [pulsing]);

  const { width, height, thumb } = sizes[small ? 'small' : 'row'];
  const travel = size(width - height);
  const { held, handlers, end } = useThumb(value ? travel : 0, travel, (side) => side !== value && onValueChange(side));
  const drags = !use(InSwipeRowContext) && !disabled;
  const position = held ?? (value ? travel : 0);
  const [on, off] = onPicture
    ? [theme.backgroundActiveNew, theme.backgroundInactiveNew]
    : [theme.backgroundActive, theme.backgroundInactive];
  const backgroundColor = position > travel / 2 ? on : (offColor ?? off);
  const track = { width: size(width), height: size(height), paddingLeft: size((height - thumb) / 2), backgroundColor };
  const transform = [{ translateX: position }, { scale: pulsing ? 0.95 : 1 }];
  return (
    <View {...(drags && handlers)} style={slidesAcross}>
      <Press
        role="switch"
        aria-label={name}
        aria-checked={value}
        disabled={disabled}
        activeOpacity={1}
        hitSlop={size(20)}
        style={disabled && styles.disabled}
        onPress={() => setPulsing(true)}
        onPressOut={end}
      >
        <MotionView style={[styles.track, track, glide]}>
          <MotionView style={[styles.thumb, { width: size(thumb), height: size(thumb), transform }, held === undefined && glide]} />
        </MotionView>
      </Press>
    </View>
  );
}

/** `held` is where a finger holds the thumb. Not `useDragGesture`: the first screen has switches, and no gesture library. */
function useThumb(rest: number, travel: number, onDrop: (on: boolean) => void) {
  const lockPager = usePagerLock();
  const [held, setHeld] = useState<number>();
  const down = useRef({ identifier: '', pageX: 0, pageY: 0 });
  /** A browser also reports a mouse that was pressed elsewhere and moves over the switch. */
  const isOurs = useRef(false);

  function distanceOf(event: GestureResponderEvent) {
    const { pageX, pageY } = touchOf(event, down.current.identifier);
    return { x: pageX - down.current.pageX, y: pageY - down.current.pageY };
  }
  const thumbAt = (event: GestureResponderEvent) => Math.min(travel, Math.max(0, rest + distanceOf(event).x));

  function letGo() {
    // After a quick drag `onPressOut` is not called.
    isOurs.current = false;
    lockPager(false);
    setHeld(undefined);
  }

  const handlers: ViewProps = {
    onStartShouldSetResponderCapture({ nativeEvent: { identifier, pageX, pageY } }) {
      down.current = { identifier, pageX, pageY };
      isOurs.current = true;
      return false;
    },
    onMoveShouldSetResponder(event) {
      const { x, y } = distanceOf(event);
      return isOurs.current && Math.abs(x) > Math.max(SLOP, Math.abs(y));
    },
    onResponderGrant() {
      lockPager(true);
      // On Android a list takes over a drifting finger without asking. Only this prevents it.
      return true;
    },
    onResponderMove: (event) => setHeld(thumbAt(event)),
    onResponderTerminationRequest: () => false,
    onResponderTerminate: letGo,
    onResponderRelease(event) {
      swallowClick();
      letGo();
      onDrop(thumbAt(event) > travel / 2);
    },
  };
  return { held, handlers, end: () => void (isOurs.current = false) };
}

const useStyles = makeStyles((theme, size) => ({
  track: { justifyContent: 'center', borderRadius: size(27) },
  thumb: { borderRadius: size(23), backgroundColor: theme.white },
  disabled: { opacity: 0.6 },
}));
