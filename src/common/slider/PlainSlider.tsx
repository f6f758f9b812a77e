import { useRef, useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { usePagerLock } from './pagerLock';
import { gridOf, toShare, toValue } from './range';
import { asSlider } from './role';
import { bar, type Point } from './shapes';
import type { SliderProps } from './SliderControl';
import { touchOf } from './touchOf';

/** A finger that is down: where it came down on the page, where the bar begins there, and what it has done since. */
type Finger = { id: string; down: Point; left: number; does: 'taps' | 'slides' | 'scrolls' };

/**
 * A `Slider` for tiles. The first screen must not wait for the gesture libraries nor lose a touch while they load,
 * so this one follows the finger on the JavaScript thread.
 */
export function PlainSlider({ fillColor, ...props }: Omit<SliderProps, 'onPreview'> & { fillColor?: string }) {
  const { value, range, disabled, onSend } = props;
  const styles = useSliderStyles();
  const { theme, size } = useTheme();
  const lockPager = usePagerLock();
  const width = useRef(0);
  const finger = useRef<Finger>(undefined);
  const [dragged, setDragged] = useState<number>();

  const shareAt = (event: GestureResponderEvent, { id, left }: Finger) =>
    bar(width.current, size(20)).at({ x: touchOf(event, id).pageX - left, y: 0 });

  function begin({ nativeEvent: { identifier, pageX, pageY, locationX } }: GestureResponderEvent) {
    finger.current = { id: identifier, down: { x: pageX, y: pageY }, left: pageX - locationX, does: 'taps' };
    lockPager(true);
  }

  function isSliding(event: GestureResponderEvent) {
    const now = finger.current;
    const { pageX, pageY } = touchOf(event, now?.id);
    if (now?.does === 'taps') {
      const along = Math.abs(pageX - now.down.x);
      const across = Math.abs(pageY - now.down.y);
      // A thumb that scrolls the page moves sideways, too.
      if (Math.max(along, across) > 8) now.does = along > across ? 'slides' : 'scrolls';
    }
    return now?.does === 'slides';
  }

  function end(share: number | undefined) {
    finger.current = undefined;
    lockPager(false);
    setDragged(undefined);
    if (share !== undefined) onSend(toValue(share, gridOf(range)));
  }

  const release = (event: GestureResponderEvent) =>
    end(finger.current && finger.current.does !== 'scrolls' ? shareAt(event, finger.current) : undefined);

  const share = dragged ?? toShare(value, range);
  const at = `${share * 100}%` as const;
  return (
    <View
      {...asSlider(props)}
      style={styles.slider}
      onLayout={({ nativeEvent }) => (width.current = nativeEvent.layout.width)}
      onMoveShouldSetResponder={isSliding}
      // Android's lists ask nobody: only this keeps them from taking the finger when it drifts.
      onResponderGrant={() => true}
      onResponderMove={(event) => finger.current && setDragged(shareAt(event, finger.current))}
      onResponderRelease={release}
      onResponderTerminationRequest={() => false}
      onResponderTerminate={() => end(undefined)}
    >
      <View
        // Takes the finger until it slides, so that a list may still scroll.
        style={styles.tap}
        onStartShouldSetResponder={() => !disabled}
        onResponderGrant={begin}
        onResponderRelease={release}
        onResponderTerminate={() => finger.current?.does !== 'slides' && end(undefined)}
      />
      <View style={[styles.track, styles.drawing, { backgroundColor: theme.sliderBgColor }]}>
        <View style={[styles.fill, { width: at, backgroundColor: fillColor ?? theme.logo }]} />
      </View>
      <View style={[styles.knob, styles.drawing, { left: at, marginLeft: -size(40) * share }]} />
    </View>
  );
}

export const useSliderStyles = makeStyles(colors, (theme, size) => ({
  slider: { height: size(88), justifyContent: 'center', touchAction: 'pan-y', userSelect: 'none' },
  tap: { position: 'absolute', inset: 0 },
  // A phone measures a touch from the innermost view that takes it.
  drawing: { pointerEvents: 'none' },
  track: { height: size(12), overflow: 'hidden', borderRadius: size(6) },
  fill: { height: '100%' },
  knob: {
    position: 'absolute',
    left: -size(20),
    width: size(40),
    height: size(40),
    borderRadius: size(20),
    backgroundColor: theme.white,
    boxShadow: theme.knobShadow,
  },
}));
