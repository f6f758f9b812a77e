import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { Props } from './LottiePlayer';

/** The same for the browser, where lottie-react-native would load WebAssembly from a foreign host. */
export function LottiePlayer({ animation, loop, plays, restAt, onEnd }: Props) {
  const ended = useEffectEvent(() => onEnd?.());
  const box = useRef<HTMLDivElement>(null);
  const player = useRef<AnimationItem>(null);
  const startFrame = useEffectEvent(() => (plays ? 0 : restAt * (animation.op - animation.ip - 1)));
  useLayoutEffect(() => {
    if (!box.current) return;
    // The player writes into the data that it is given.
    const animationData = structuredClone(animation);
    const made = lottie.loadAnimation({ container: box.current, animationData, loop, autoplay: false, renderer: 'svg' });
    made.goToAndStop(startFrame(), true);
    made.addEventListener('complete', () => ended());
    player.current = made;
    return () => made.destroy();
  }, [animation, loop]);
  useLayoutEffect(() => {
    if (plays) player.current?.play();
    else player.current?.pause();
  }, [animation, loop, plays]);
  return <div ref={box} style={{ position: 'absolute', inset: 0, display: 'flex' }} />;
}
