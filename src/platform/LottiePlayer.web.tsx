import lottie from 'lottie-web/build/player/lottie_light';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { Props } from './LottiePlayer';

/** The same for the browser, where lottie-react-native would load WebAssembly from a foreign host. */
export function LottiePlayer({ animation, loop, restAt, onEnd }: Props) {
  const ended = useEffectEvent(() => onEnd?.());
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!box.current) return;
    // The player writes into the data that it is given.
    const animationData = structuredClone(animation);
    const player = lottie.loadAnimation({ container: box.current, animationData, loop, autoplay: restAt === undefined, renderer: 'svg' });
    if (restAt !== undefined) player.goToAndStop(restAt * (animation.op - animation.ip - 1), true);
    player.addEventListener('complete', () => ended());
    return () => player.destroy();
  }, [animation, loop, restAt]);
  return <div ref={box} style={{ position: 'absolute', inset: 0, display: 'flex' }} />;
}
