// Wall panels and wireless switches with their keys.
import { circle, ellipse, group, path, rect, fading } from './kit.mjs';
import { body, box, gleam, glow, rim, roundRim } from './device-parts.mjs';
import { SPARK } from './panel-parts.mjs';

/** A groove between two keys, and the light on its lower or right edge. */
const rowGroove = (y) => [rect(0, y - 2, 500, 4, 0, '#97A1B4', { opacity: 0.55 }), rect(0, y + 2, 500, 2, 0, '#FFFFFF', { opacity: 0.8 })];
const columnGroove = (x) => [
  rect(x - 2, 0, 4, 500, 0, '#97A1B4', { opacity: 0.55 }),
  rect(x + 2, 0, 2, 500, 0, '#FFFFFF', { opacity: 0.8 }),
];

/** The short bar on a key, with the light below it. */
const bar = (x, y) => [rect(x, y + 1.5, 51, 10, 5, '#FFFFFF'), rect(x, y, 51, 10, 5, '#8C96AA')];

/**
 * A panel with so many keys in each row. Grooves part its rows or its columns.
 * With `barsAtEdges` the upper bars are at the panel's upper edge and the lower ones at its lower edge, where a finger finds them.
 */
const wallKeys = (rows, grooves, barsAtEdges) => (art) => {
  const material = body(art, true);
  const height = 500 / rows.length;
  const bars = rows.map((count, index) => {
    const y = barsAtEdges && index < rows.length / 2 ? 26 : (index + 1) * height - 36;
    return Array.from({ length: count }, (_, i) => bar(((i + 0.5) * 500) / count - 25.5, y));
  });
  return [
    rect(0, 0, 500, 500, 45, material.face),
    group(
      art.clip('<rect width="500" height="500" rx="45"/>'),
      grooves === 'rows' ? rows.slice(1).map((_, i) => rowGroove((i + 1) * height)) : '',
      grooves === 'columns' ? Array.from({ length: rows[0] - 1 }, (_, i) => columnGroove(((i + 1) * 500) / rows[0])) : '',
    ),
    bars,
    rim(art, 0, 0, 500, 500, 45, 0.95),
  ];
};

/** A wireless switch with so many keys in each row; the first one is lit. */
const wirelessKeys = (rows) => (art) => {
  const material = body(art, true);
  const height = 140 / rows.length - 8;
  const key = (x, y, width, lit) => {
    const middle = x + width / 2;
    const barY = y + height - (height < 40 ? height / 2 : 17);
    return [
      rect(x, y, width, height, Math.min(14, height / 2.6), art.linear(['#D0D7E3', '#F1F4F8'], 'd')),
      lit ? ellipse(middle, barY, Math.min(44, width * 0.48), Math.min(22, height * 0.46), art.radial(fading('#FFB23E', 0.75))) : '',
      rect(middle - 13, barY - 3.5, 26, 7, 3.5, lit ? '#FF9D2E' : '#8C96AA'),
    ];
  };
  return [
    glow(art, 120, 120, 118, '#FFC15A', 0.3),
    box(art, material, 36, 36, 168, 168, 30),
    rows.map((count, index) => {
      const width = 140 / count - 8;
      return Array.from({ length: count }, (_, i) => key(54 + i * (width + 8), 54 + index * (height + 8), width, !index && !i));
    }),
  ];
};

/** Four keys around a round display for the temperature. */
function wallClimate(art) {
  const material = body(art, true);
  return [
    rect(0, 0, 500, 500, 45, material.face),
    columnGroove(250),
    bar(40, 28),
    bar(409, 28),
    bar(40, 462),
    bar(409, 462),
    circle(250, 250, 112, material.face),
    roundRim(art, 250, 250, 112, 0.9),
    circle(250, 250, 98, material.ink),
    // the scale, and the part of it up to the temperature
    gleam('M193 307A80 80 0 1 1 307 307', 9, 0.16),
    path('M193 307A80 80 0 0 1 282 177', 'none', {
      stroke: art.linearAt(180, 300, 300, 180, ['#57A1FF', '#B79BFF', '#FF9D45']),
      'stroke-width': 9,
      'stroke-linecap': 'round',
    }),
    rim(art, 0, 0, 500, 500, 45, 0.95),
  ];
}

/** Four keys around a knob. */
function wallKnob(art) {
  const material = body(art, true);
  const key = (x, y) => rect(x, y, 222, 222, 30, art.linear(['#D3DAE6', '#E9EDF3'], 'd'));
  return [
    rect(0, 0, 500, 500, 45, material.face),
    key(24, 24),
    key(254, 24),
    key(24, 254),
    key(254, 254),
    // the ring of light
    circle(250, 250, 118, material.face),
    glow(art, 250, 250, 118, SPARK, 0.6),
    circle(250, 250, 96, art.linear(['#7FF5DC', '#22C9A5'], 'd')),
    // the knob with its shadow and its mark
    circle(250, 254.4, 91.5, '#5E6980', { opacity: 0.35 }),
    circle(250, 250, 88, art.linear(['#FFFFFF', '#A7B0C2'], 'd')),
    circle(250, 250, 70.4, art.linear(['#C3CBD9', '#F1F4F8'], 'd')),
    rect(245.6, 188.4, 8.8, 22.9, 4.4, '#22C9A5'),
    rim(art, 0, 0, 500, 500, 45, 0.95),
  ];
}

export const pictures = {
  'wall-keys-1': [500, 500, wallKeys([1])],
  'wall-keys-2': [500, 500, wallKeys([2], 'columns')],
  'wall-keys-3': [500, 500, wallKeys([3], 'columns')],
  'wall-keys-4-1': [500, 500, wallKeys([2, 2], 'rows', true)],
  'wall-keys-4-2': [500, 500, wallKeys([2, 2], 'columns', true)],
  'wall-keys-4-3': [500, 500, wallKeys([4], 'columns')],
  'wall-keys-4-4': [500, 500, wallKeys([1, 1, 1, 1], 'rows')],
  'wall-keys-5-1': [500, 500, wallKeys([1, 2, 2], 'rows')],
  'wall-keys-6-1': [500, 500, wallKeys([2, 2, 2], 'rows')],
  'wall-keys-6-2': [500, 500, wallKeys([3, 3], 'columns', true)],
  'wall-keys-8-1': [500, 500, wallKeys([2, 2, 2, 2], 'rows')],
  'wall-keys-8-2': [500, 500, wallKeys([4, 4], 'columns', true)],
  'wall-climate': [500, 500, wallClimate],
  'wall-knob': [500, 500, wallKnob],
  'wireless-keys-1': [240, 240, wirelessKeys([1])],
  'wireless-keys-2': [240, 240, wirelessKeys([2])],
  'wireless-keys-4': [240, 240, wirelessKeys([2, 2])],
  'wireless-keys-6': [240, 240, wirelessKeys([2, 2, 2])],
  'wireless-keys-8': [240, 240, wirelessKeys([2, 2, 2, 2])],
};
