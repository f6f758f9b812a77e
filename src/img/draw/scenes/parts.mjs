// What the pictures of scenes share. They are 240 by 240.
import { group, path, polygon, rect } from '../kit.mjs';

/** The colour of what shines. */
export const LIGHT = '#FFF1D6';

export const background = (fill) => rect(0, 0, 240, 240, 0, fill);

/** A wall from its lit to its dark side. */
export const wall = (art, colors) => background(art.linearAt(190, 0, 40, 240, colors));

/** A fill for something round that stands upright: its left edge, where the light falls on it, its dark side. */
export const roundSide = (art, edge, lit, dark) =>
  art.linear(
    [
      [0, edge],
      [0.3, lit],
      [1, dark],
    ],
    'h',
  );

/** The shade of a lamp, whose upper edge has its middle at `x, y`. */
export function lampshade(art, x, y, width, height) {
  const halfTop = (width * 0.62) / 2;
  const outline = [
    [x - halfTop, y],
    [x + halfTop, y],
    [x + width / 2, y + height],
    [x - width / 2, y + height],
  ];
  return path(polygon(outline, 7), art.linear(['#FFF6E0', '#FFD693', '#F7AE62']));
}

/** The end of a table with its cloth. */
export const table = (art, y, topColors, clothColors) => [
  rect(18, y + 10, 204, 90, 8, art.linearAt(190, y, 30, 240, clothColors)),
  rect(6, y, 228, 16, 8, art.linearAt(220, y, 10, y, topColors)),
];

/** Puts shapes that were drawn round 0, 0 to `x, y`, turned and scaled. */
export const placed = (x, y, degrees, scale, ...shapes) =>
  group({ transform: `translate(${x} ${y}) rotate(${degrees}) scale(${scale})` }, shapes);
