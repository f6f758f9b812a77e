import { animations } from '#/img/motion';
import { LottiePlayer } from '#/platform/LottiePlayer';
import { useReducedMotion } from '#/platform/motion';
import type { Props } from './Lottie';

export default function LottieView({ name, loop = false, onEnd, ended }: Props & { /** Rests on its last frame. */ ended: boolean }) {
  const calm = useReducedMotion();
  // A loop may begin and end empty; its middle shows what it is about.
  const restAt = loop ? 0.5 : 1;
  return <LottiePlayer key={name} animation={animations[name]()} loop={loop} onEnd={onEnd} restAt={calm || ended ? restAt : undefined} />;
}
