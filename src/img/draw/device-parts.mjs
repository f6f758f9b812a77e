// What the drawings of devices share. A drawing is 240 by 240, and a function that adds its shapes to `art`, lowest first.
// `on` tells whether the device is on; light comes from the upper left.
import { Art, rect, circle, ellipse, path, line, group, polygon, fading } from './kit.mjs';

/** Lights and lines that are out. */
export const UNLIT = '#6C7588';
/** Signs and details of a device that is off. */
export const DIM = '#8B94A6';
export const WATER = ['#BDE3FF', '#3F9BF2'];
export const FIRE = ['#FFC76A', '#FF7E2E'];

/**
 * The one material that devices are made of, awake and asleep: `face` is flat, `round` bends from left to right like a pole,
 * `ink` is for screens and windows, `bezel` surrounds them, `deep` is for slots, feet and hollows.
 * `edgeLight` is how much light an edge catches.
 */
export const body = (art, on) =>
  on
    ? {
        face: art.linear(['#EEF1F6', '#BFC7D6'], 'd'),
        round: art.linear(
          [
            [0, '#D5DBE6'],
            [0.3, '#F8FAFC'],
            [1, '#A7B0C2'],
          ],
          'h',
        ),
        ink: art.linear(['#3B4359', '#1E2231'], 'd'),
        bezel: '#AEB8CA',
        deep: '#98A2B5',
        line: '#8C96AA',
        edgeLight: 0.95,
      }
    : {
        face: art.linear(['#BDC4CF', '#949CAC'], 'd'),
        round: art.linear(
          [
            [0, '#9AA2B2'],
            [0.3, '#BCC3CF'],
            [1, '#727B8D'],
          ],
          'h',
        ),
        ink: art.linear(['#535B6E', '#3B4253'], 'd'),
        bezel: '#747D90',
        deep: '#697184',
        line: '#666F82',
        edgeLight: 0.34,
      };

/** Light around something that shines. */
export const glow = (art, x, y, r, color, opacity = 0.5) =>
  circle(
    x,
    y,
    r,
    art.radialAt(x, y, r, [
      [0, color, opacity],
      [0.4, color, opacity * 0.45],
      [0.7, color, opacity * 0.12],
      [1, color, 0],
    ]),
  );

/** The light around a device that is on. It never touches the edge of the drawing. */
export const halo = (art, x, y, r, color, opacity) => glow(art, x, y, Math.min(r, x, y, 240 - x, 240 - y), color, opacity);

/** A small light on a surface. */
export const spot = (art, x, y, r, color, opacity) => circle(x, y, r, art.radialAt(x, y, r, fading(color, opacity)));

/** The shadow on the ground below a device. */
export const groundShadow = (art, x, y, width, height = 14) => ellipse(x, y, width / 2, height / 2, art.radial(fading('#0B0E18', 0.34)));

/** The edge's light: the upper left catches it and lets go of it half-way round. */
const edge = (art, opacity) => ({
  stroke: art.linear(
    [
      [0, '#FFFFFF', opacity],
      [0.42, '#FFFFFF', 0],
      [1, '#FFFFFF', 0],
    ],
    'd',
  ),
  'stroke-width': 3,
});

/** The edge of a box. */
export const rim = (art, x, y, width, height, corner, opacity) =>
  rect(x + 1.5, y + 1.5, width - 3, height - 3, corner - 1.5, 'none', edge(art, opacity));

/** The edge of a disc. */
export const roundRim = (art, x, y, r, opacity) => circle(x, y, r - 1.5, 'none', edge(art, opacity));

/** A part of a device's body with its edge. */
export const box = (art, material, x, y, width, height, corner) => [
  rect(x, y, width, height, corner, material.face),
  rim(art, x, y, width, height, corner, material.edgeLight),
];

/** A round part of a device's body with its edge. */
export const disc = (art, material, x, y, r) => [circle(x, y, r, material.face), roundRim(art, x, y, r, material.edgeLight)];

/** A status light. */
export const statusLight = (art, on, x, y, color, r = 5) => [
  on ? spot(art, x, y, r * 2.8, color, 0.6) : '',
  circle(x, y, r, on ? color : UNLIT),
];

/** The white stroke of light on glass and on what is round. */
export const gleam = (d, width, opacity) =>
  path(d, 'none', { stroke: '#FFFFFF', 'stroke-width': width, 'stroke-linecap': 'round', opacity });

/** The front of a washer or a dryer. What turns behind the door is drawn on it, 44 around 120, 130. */
export const laundryFront = (art, on, material, color) => [
  groundShadow(art, 120, 211, 160),
  box(art, material, 40, 28, 160, 180, 22),
  // the drawer, the status light and the knob
  rect(56, 44, 42, 12, 6, on ? '#B9C2D2' : '#78818F'),
  circle(150, 50, 6, on ? color : UNLIT),
  circle(172, 50, 8, material.deep),
  // the door
  circle(120, 130, 58, material.bezel),
  circle(120, 130, 50, material.ink),
];

/** Steam, smoke or scent that thins out upwards. */
export const wisp = (art, x, y, height, color, width = 7, opacity = 0.9) =>
  line(
    `M${x} ${y}C${x - height * 0.36} ${y - height * 0.36} ${x + height * 0.36} ${y - height * 0.64} ${x} ${y - height}`,
    art.linearAt(0, y, 0, y - height, [
      [0, color, opacity],
      [1, color, 0.06],
    ]),
    width,
  );

/** The path of an upright trapezium around `x` with rounded corners, such as a lampshade. */
export const trapezium = (x, top, topWidth, bottom, bottomWidth, corner) =>
  polygon(
    [
      [x - topWidth / 2, top],
      [x + topWidth / 2, top],
      [x + bottomWidth / 2, bottom],
      [x - bottomWidth / 2, bottom],
    ],
    corner,
  );

/** A curtain in `count` folds, from `x` to `x + width`. */
export const pleats = (art, x, width, count, top, bottom, colors) =>
  Array.from({ length: count }, (_, i) => {
    const fold = width / count;
    return path(
      `M${x + i * fold} ${top}H${x + (i + 1) * fold}V${bottom - 4}Q${x + (i + 0.5) * fold} ${bottom + 6} ${x + i * fold} ${bottom - 4}Z`,
      art.linear(colors, 'h'),
    );
  });

/** What the blades of a fan are made of. */
export const bladeMetal = (art, on) => art.linearAt(-10, 0, 30, -60, on ? ['#3FA9E6', '#B9ECFF'] : ['#737C8F', '#A3ABBA']);

/** The blades of a fan around a point. Each is drawn upwards from 0, 0 and is 60 long. */
export const blades = (x, y, scale, count, fill) =>
  Array.from({ length: count }, (_, i) =>
    group(
      `transform="translate(${x} ${y}) rotate(${(i * 360) / count}) scale(${scale})"`,
      path('M-2 -4C-22 -22 -20 -56 10 -60C38 -62 52 -40 40 -26C28 -14 12 -20 -2 -4Z', fill),
    ),
  );

/** One drawing of a set, as SVG. */
export function drawOne(drawings, name, on) {
  const art = new Art(`${name}-${on ? 'on' : 'off'}`, 240, 240);
  drawings[name](art, on);
  return art.svg();
}

/** Every drawing of a set, on and off. One that takes no state is always on. */
export const drawSet = (drawings) =>
  Object.fromEntries(
    Object.entries(drawings).flatMap(([name, draw]) =>
      (draw.length < 2 ? [true] : [true, false]).map((on) => [`${name}-${on ? 'on' : 'off'}`, drawOne(drawings, name, on)]),
    ),
  );
