import LottieView, { type AnimationObject } from 'lottie-react-native';
import { StyleSheet } from 'react-native';

export type Props = { film: AnimationObject; loop: boolean; /** Stands still at this share of its length. */ restAt?: number };

/** Plays an animation in all of its parent's box. */
export const LottiePlayer = ({ film, loop, restAt }: Props) => (
  <LottieView source={film} loop={loop} autoPlay={restAt === undefined} progress={restAt} style={StyleSheet.absoluteFill} />
);
