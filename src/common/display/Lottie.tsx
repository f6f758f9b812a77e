import { lazy, Suspense, useState, type ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { AnimationName } from '#/img/motion';
import type { PictureName } from '#/img/picture';
import { useReducedMotion } from '#/platform/motion';
import { CommonImage } from './CommonImage';

export type Props = {
  name: AnimationName;
  /** Without it the animation plays once and rests on its last frame. */
  loop?: boolean;
  /** A loop stands still where it is, and goes on from there. What plays once is shown at its end from the start. */
  paused?: boolean;
  /** Shown until the player is loaded, when it can't be loaded, and with reduced motion. */
  still?: PictureName;
  /** Called at the end of the animation. Don't rely on it: the player may not load, or show only a still picture. */
  onEnd?: () => void;
  /** The size comes from here. */
  style: StyleProp<ViewStyle>;
};

const Still = ({ still }: Pick<Props, 'still'>) => (still ? <CommonImage name={still} fills fit="contain" /> : null);

type Player = ComponentType<Props & { ended: boolean }>;

/** Once it is in, it draws at once. `lazy` would show the still picture first, even then. */
let player: Player | undefined;

/** Loads the player before the first animation is shown, so that this one plays too. */
export async function fetchPlayer() {
  const loaded = await import('./LottieView');
  player = loaded.default;
  return loaded;
}

/** The player and the animations are large, so they load with the first one shown. If that fails, the still picture stays. */
const LazyPlayer: Player = lazy<Player>(() => fetchPlayer().catch(() => ({ default: Still })));

export function Lottie(props: Props) {
  const calm = useReducedMotion();
  const still = <Still still={props.still} />;
  // The still picture is the animation's end. Once that was seen, playing it would show the same event a second time.
  const [{ LottieView, ended }] = useState(() => ({
    LottieView: player ?? LazyPlayer,
    ended: !props.loop && (!!props.paused || (!player && !!props.still)),
  }));
  return (
    <View aria-hidden style={[styles.box, props.style]}>
      {calm && props.still ? (
        still
      ) : (
        <Suspense fallback={still}>
          <LottieView {...props} ended={ended} />
        </Suspense>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { pointerEvents: 'none' } });
