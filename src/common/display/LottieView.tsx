import { animations } from '#/img/motion';
import { LottiePlayer } from '#/platform/LottiePlayer';
import { useReducedMotion } from '#/platform/motion';
import type { Props as LottieProps } from './Lottie';

type Props = LottieProps & { /** Rests on its last frame. */ ended: boolean };

export default function LottieView({ name, loop = false, paused, onEnd, ended }: Props) {
  const calm = useReducedMotion();
  const plays = !calm && !ended && !(loop && paused);
  // A loop may begin and end empty; its middle shows what it is about.
  return <LottiePlayer key={name} animation={animations[name]()} loop={loop} onEnd={onEnd} plays={plays} restAt={loop ? 0.5 : 1} />;
}
