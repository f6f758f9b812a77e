import { easeIn, easeOut, keyframes, useReducedMotion } from '#/platform/motion';
import { LEAVE_IN_TURN, useLayer } from './show';

const rising = keyframes({ '0%': { transform: [{ translateY: '100%' }] } }, { duration: 300, easing: easeOut });
const darkening = keyframes({ '0%': { opacity: 0 } }, { duration: 250 });
const risingLater = keyframes(
  { '0%': { transform: [{ translateY: '100%' }] }, '33%': { transform: [{ translateY: '100%' }] } },
  { duration: 300, easing: easeOut },
);
const darkeningFirst = keyframes({ '0%': { opacity: 0 } }, { duration: 100, easing: easeOut });
const appearing = keyframes({ '0%': { opacity: 0 } }, { duration: 150 });

const fading = (gone: boolean, duration: number, delay = 0) =>
  ({ opacity: gone ? 0 : 1, transitionProperty: 'opacity', transitionDuration: `${duration}ms`, transitionDelay: `${delay}ms` }) as const;

const sliding = (translateY: number | '100%', duration: number, easing = easeOut) =>
  ({
    transform: [{ translateY }],
    transitionProperty: 'transform',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: easing,
  }) as const;

/** The styles with which a sheet and its mask come and go. `pulled` is how far a finger holds the sheet down. */
export function useSheetMotion(centred: boolean, inTurn = false) {
  const { leave, leaving } = useLayer();
  const fades = useReducedMotion() || centred;
  const drop = leave === LEAVE_IN_TURN ? 100 : leave;
  // A box that disappears without an animation also appears without one.
  const coming = centred && leave === 0 ? undefined : appearing;
  const fade = [coming, fading(leaving, 150)];
  const [rise, darken] = inTurn ? [risingLater, darkeningFirst] : [rising, darkening];

  function panel(pulled?: number) {
    if (fades) return [fade, { transform: [{ translateY: pulled ?? 0 }] }];
    if (leaving) return [rise, sliding('100%', drop, easeIn)];
    return [rise, pulled === undefined ? sliding(0, 300) : sliding(pulled, 0)];
  }

  return { panel, mask: fades ? fade : [darken, drop < leave ? fading(leaving, leave - drop, drop) : fading(leaving, leave)] };
}
