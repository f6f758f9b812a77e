import { lazy, Suspense, type ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { FilmName } from '#/img/motion';
import type { PictureName } from '#/img/picture';
import { useReducedMotion } from '#/platform/motion';
import { CommonImage } from './CommonImage';

export type Props = {
  name: FilmName;
  /** Without it the animation plays once and rests on its last frame. */
  loop?: boolean;
  /** Shown until the player is loaded, when it can't be loaded, and with reduced motion. */
  still?: PictureName;
  /** Called at the end of the animation. Don't rely on it: the player may not load, or show only a still picture. */
  onEnd?: () => void;
  /** The size comes from here. */
  style: StyleProp<ViewStyle>;
};

const Still = ({ still }: Pick<Props, 'still'>) => (still ? <CommonImage name={still} fills fit="contain" /> : null);

/** The player and the animations are large, so they load with the first one shown. If that fails, the still picture stays. */
const LottieView = lazy<ComponentType<Props>>(() => import('./LottieView').catch(() => ({ default: Still })));

export function Lottie(props: Props) {
  const calm = useReducedMotion();
  const still = <Still still={props.still} />;
  return (
    <View aria-hidden style={[styles.box, props.style]}>
      {calm && props.still ? (
        still
      ) : (
        <Suspense fallback={still}>
          <LottieView {...props} />
        </Suspense>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { pointerEvents: 'none' } });
