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
  /** Shown until the player is there, when it can't be loaded, and for who wants less motion. */
  still?: PictureName;
  /** It has played to its end. Don't count on it: the player may not load, or stand still. */
  onEnd?: () => void;
  /** Gives it its size. */
  style: StyleProp<ViewStyle>;
};

const Still = ({ still }: Pick<Props, 'still'>) => (still ? <CommonImage name={still} fills fit="contain" /> : null);

/** Player and animations are heavy and come with the first one shown. No screen fails for want of them. */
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
