import { useState } from 'react';
import { View, type LayoutRectangle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { usePagerLock } from '#/common/slider/pagerLock';
import { AppIcon } from '#/common/display/AppIcon';
import type { Direction, RemoteKey } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { directionOf, TREMBLE } from './directionOf';
import { KeyFace } from './KeyFace';

const WAVE_MS = 1000;
/** A finger may rest on the pad for as long as it likes. */
const TAP_MS = 24 * 60 * 60 * 1000;
const spreading = keyframes(
  { '0%': { opacity: 1, transform: [{ scale: 0 }] }, '100%': { opacity: 0, transform: [{ scale: 1 }] } },
  { duration: WAVE_MS },
);

/** Where a gesture's wave begins, as shares of the pad: on the side that the finger came from. */
const starts: Record<Direction, readonly [x: number, y: number]> = {
  centre: [0.5, 0.5],
  up: [0.5, 1],
  down: [0.5, 0],
  left: [1, 0.5],
  right: [0, 0.5],
};

const hints = [
  { direction: 'up', turn: 0 },
  { direction: 'left', turn: -90 },
  { direction: 'right', turn: 90 },
  { direction: 'down', turn: 180 },
] as const;

type Props<Key> = { keys: Record<Direction, Key>; press: (key: Key) => void };

/** The whole area takes swipes for the directions, and a tap for OK. */
export function GesturePad<Key extends RemoteKey>({ keys, press }: Props<Key>) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const lockPager = usePagerLock();
  const still = useReducedMotion();
  const from = useSharedValue({ x: 0, y: 0 });
  const [frame, setFrame] = useState<LayoutRectangle>();
  const [wave, setWave] = useState<{ count: number; direction: Direction }>();

  function send(direction: Direction) {
    setWave((last) => ({ count: (last?.count ?? 0) + 1, direction }));
    press(keys[direction]);
  }

  // Only a gesture keeps a page that scrolls from taking the finger, on both systems.
  const swipe = Gesture.Pan()
    .minDistance(TREMBLE)
    .maxPointers(1)
    .onBegin(({ absoluteX: x, absoluteY: y }) => {
      from.set({ x, y });
      scheduleOnRN(lockPager, true);
    })
    .onEnd(({ absoluteX, absoluteY }, isWhole) => {
      const { x, y } = from.get();
      if (isWhole) scheduleOnRN(send, directionOf(absoluteX - x, absoluteY - y));
    })
    .onFinalize(() => scheduleOnRN(lockPager, false));
  const tap = Gesture.Tap()
    .maxDistance(TREMBLE)
    .maxDuration(TAP_MS)
    .onEnd((_, isWhole) => {
      if (isWhole) scheduleOnRN(send, 'centre');
    });

  const reach = frame ? Math.max(frame.width, frame.height) : 0;
  const [x, y] = starts[wave?.direction ?? 'centre'];
  return (
    <GestureDetector gesture={Gesture.Exclusive(swipe, tap)} touchAction="none">
      <View role="button" aria-label={t('way_gestures')} style={styles.pad} onLayout={({ nativeEvent }) => setFrame(nativeEvent.layout)}>
        {wave && frame && !still ? (
          <MotionView
            key={wave.count}
            style={[
              styles.wave,
              { left: x * frame.width - reach, top: y * frame.height - reach, width: 2 * reach, height: 2 * reach, borderRadius: reach },
              spreading,
            ]}
          />
        ) : null}
        {hints.map(({ direction, turn }) => (
          <View key={direction} style={[styles.hint, styles[direction]]}>
            <AppIcon name="video_arrow" size={size(60)} color={theme.textDefault} style={{ transform: [{ rotate: `${turn}deg` }] }} />
          </View>
        ))}
        <View style={styles.hint}>
          <KeyFace of={keys.centre} textSize={36} />
        </View>
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  pad: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  wave: { position: 'absolute', opacity: 0, backgroundColor: theme.wave, pointerEvents: 'none' },
  hint: { position: 'absolute', pointerEvents: 'none' },
  up: { top: size(100) },
  down: { bottom: size(100) },
  left: { left: size(120) },
  right: { right: size(120) },
}));
