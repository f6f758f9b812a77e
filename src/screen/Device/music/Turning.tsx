import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import { useTheme } from '#/theme/theme';

const turn = (duration: number) =>
  keyframes({ '0%': { transform: [{ rotate: '0deg' }] }, '100%': { transform: [{ rotate: '360deg' }] } }, { duration, endless: true });

const speeds = { 5: turn(5000), 15: turn(15_000), 20: turn(20_000) };
const paused = { animationPlayState: 'paused' } as const;

type Props = { turns: boolean; secondsATurn?: keyof typeof speeds; style?: StyleProp<ViewStyle> };

/** Stops where it is, and goes on from that angle. */
export function Turning({ turns, secondsATurn = 20, style, children }: Props & { children: ReactNode }) {
  const calm = useReducedMotion();
  return <MotionView style={[style, speeds[secondsATurn], turns && !calm ? undefined : paused]}>{children}</MotionView>;
}

/** A round cover. `diameter` is in design units. */
export function TurningCover({ uri, diameter, style, ...turning }: Props & { uri: string; diameter: number }) {
  const width = useTheme().size(diameter);
  return (
    <Turning {...turning} style={[{ width, height: width, borderRadius: width / 2, overflow: 'hidden' }, style]}>
      <CommonImage name="deviceunit/player" uri={uri} fills />
    </Turning>
  );
}
