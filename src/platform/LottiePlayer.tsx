import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { onForeground } from './appState';

export type Props = {
  animation: AnimationObject;
  loop: boolean;
  onEnd?: () => void;
  /** Shows only the picture at this share of the animation, without playing. */
  restAt?: number;
};

/** Plays an animation in all of its parent's box. */
export function LottiePlayer({ animation, loop, restAt, onEnd }: Props) {
  const player = useRef<LottieView>(null);
  const ended = useRef(false);
  const plays = restAt === undefined;
  // The system stops it half-way when the app goes to the background.
  useEffect(() => onForeground(() => plays && !ended.current && player.current?.resume()), [plays]);
  return (
    <LottieView
      ref={player}
      source={animation}
      loop={loop}
      autoPlay={plays}
      progress={restAt}
      onAnimationFinish={(cancelled) => {
        ended.current = !cancelled;
        if (!cancelled) onEnd?.();
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
