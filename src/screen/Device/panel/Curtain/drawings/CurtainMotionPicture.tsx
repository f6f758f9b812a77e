import { useEffect } from 'react';
import { cancelAnimation, Easing, useSharedValue, withDelay, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import type { fabricOf } from '#/device/curtainDrawing';
import { Panels } from './sideways';
import { Shade, WindowFrame } from './upright';

const PAUSE_MS = 500;

/** Opens or closes again and again, for a moving curtain whose position is unknown. */
export function CurtainMotionPicture({ fabric, isOpen }: { fabric: ReturnType<typeof fabricOf>; isOpen: boolean }) {
  const [ajar, duration] = fabric === 'curtain' ? [0.5 / 7, 5000] : [18 / 358, 3000];
  const [from, to] = isOpen ? [1, ajar] : [ajar, 1];
  const closed = useSharedValue(from);
  useEffect(() => {
    const run = withDelay(PAUSE_MS, withTiming(to, { duration, easing: Easing.linear }));
    closed.set(withRepeat(withSequence(withTiming(from, { duration: 0 }), run), -1));
    return () => cancelAnimation(closed);
  }, [closed, from, to, duration]);

  if (fabric === 'curtain') return <Panels sides={['left', 'right']} closed={closed} />;
  return (
    <WindowFrame>
      <Shade closed={closed} picture={fabric === 'blind' ? 'panel/curtain/ver1_inner' : 'panel/curtain/ver2_unit'} />
    </WindowFrame>
  );
}
