import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { onForeground } from './appState';

export type Props = {
  animation: AnimationObject;
  loop: boolean;
  /** Without it the animation stands still where it is, and then goes on from there. */
  plays: boolean;
  /** An animation that doesn't play when it appears shows the picture at this share of it. */
  restAt: number;
  onEnd?: () => void;
};

/** Plays an animation in all of its parent's box. */
export function LottiePlayer({ animation, loop, plays, restAt, onEnd }: Props) {
  const player = useRef<LottieView>(null);
  const ended = useRef(false);
  // For its start alone: if `autoPlay` changed later, Android would begin anew.
  const [start] = useState({ autoPlay: plays, progress: plays ? undefined : restAt });
  const played = useRef(plays);
  useEffect(() => {
    const resume = () => !ended.current && player.current?.resume();
    if (plays !== played.current) {
      played.current = plays;
      if (plays) resume();
      else player.current?.pause();
    }
    // The system stops it half-way when the app goes to the background.
    return plays ? onForeground(resume) : undefined;
  }, [plays]);
  return (
    <LottieView
      ref={player}
      source={animation}
      loop={loop}
      {...start}
      onAnimationFinish={(cancelled) => {
        ended.current = !cancelled;
        if (!cancelled) onEnd?.();
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
