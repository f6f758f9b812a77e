// Light as several kinds of pictures show it.
import { circle, path } from './kit.mjs';

/** The light round a lamp. */
export const lampGlow = (art, x, y, radius, opacity, color = '#FFCB85') =>
  circle(
    x,
    y,
    radius,
    art.radialAt(x, y, radius, [
      [0, color, opacity],
      [0.4, color, opacity * 0.42],
      [1, color, 0],
    ]),
  );

/** Light that fills the outline `d`. It changes downwards, from `[y, color, opacity]` to another such point. */
export const beam = (art, d, [topY, ...top], [bottomY, ...bottom]) => path(d, art.linearAt(0, topY, 0, bottomY, [top, bottom]));
