import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { usePagerLock } from '../slider/pagerLock';

const MAX_SCALE = 4;

/** Fills its place. Two fingers enlarge the content; then one finger moves it, and a `Pager` around it holds still. */
export function Zoomable({ children }: { children: ReactNode }) {
  const lockPager = usePagerLock();
  const [{ width, height }, setFrame] = useState({ width: 0, height: 0 });
  const [zoomed, setZoomed] = useState(false);
  const view = useSharedValue({ scale: 1, x: 0, y: 0 });

  function move(factor: number, byX: number, byY: number) {
    'worklet';
    const before = view.get();
    const scale = clamp(before.scale * factor, 1, MAX_SCALE);
    const spareX = (width * (scale - 1)) / 2;
    const spareY = (height * (scale - 1)) / 2;
    view.set({ scale, x: clamp(before.x + byX, -spareX, spareX), y: clamp(before.y + byY, -spareY, spareY) });
  }

  function settle(isZoomed: boolean) {
    setZoomed(isZoomed);
    lockPager(isZoomed);
  }

  const pinch = Gesture.Pinch()
    .onChange(({ scaleChange }) => move(scaleChange, 0, 0))
    .onEnd(() => scheduleOnRN(settle, view.get().scale > 1));
  const pan = Gesture.Pan()
    .enabled(zoomed)
    .onChange(({ changeX, changeY }) => move(1, changeX, changeY));
  // Android's pager would take a finger long before the two are far enough apart to count as a pinch.
  const grip = Gesture.Pan().minPointers(2);
  const placed = useAnimatedStyle(() => {
    const { scale, x, y } = view.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, grip)} touchAction={zoomed ? 'none' : 'pan-x'}>
      <View collapsable={false} style={styles.frame} onLayout={({ nativeEvent }) => setFrame(nativeEvent.layout)}>
        <Animated.View style={[StyleSheet.absoluteFill, placed]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
