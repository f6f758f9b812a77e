// Washers and dishwashers. The page writes into their middle.
import { circle, ellipse, group, path, rect } from './kit.mjs';
import { body, box, gleam, glow, statusLight, roundRim } from './device-parts.mjs';

function drumRing(art) {
  const material = body(art, true);
  const light = art.radialAt(300, 300, 300, [
    [0.78, '#2D9BFF', 0.5],
    [0.86, '#2D9BFF', 0.16],
    [1, '#2D9BFF', 0],
  ]);
  return [
    path('M300 0A300 300 0 1 1 300 600A300 300 0 1 1 300 0ZM300 62A238 238 0 1 0 300 538A238 238 0 1 0 300 62Z', light),
    // the door and the seal in it
    circle(300, 300, 226, 'none', { stroke: material.face, 'stroke-width': 34 }),
    circle(300, 300, 205, 'none', { stroke: material.ink, 'stroke-width': 12 }),
    roundRim(art, 300, 300, 243, 0.95),
    // the light on the seal
    path('M155.500 422.100A189 189 0 0 0 444.500 422.100', 'none', {
      stroke: art.linearAt(150, 0, 450, 0, [
        [0, '#57A1FF', 0],
        [0.5, '#7CC6FF'],
        [1, '#57A1FF', 0],
      ]),
      'stroke-width': 12,
      'stroke-linecap': 'round',
    }),
  ];
}

function dishwasher(art) {
  const material = body(art, true);
  const inside = art.clip('<circle cx="244" cy="262" r="172"/>');
  const drop = (x, y, r) => circle(x, y, r, '#9CD0FF', { opacity: 0.6 });
  const plate = (x) => {
    const china = art.linearAt(0, 344, 0, 434, [
      [0, '#CFE4FF', 0.95],
      [1, '#5F94D6', 0.5],
    ]);
    return [ellipse(x, 410, 21, 66, china), ellipse(x + 5, 412, 9, 48, '#2C5A94', { opacity: 0.55 })];
  };
  return [
    glow(art, 244, 244, 244, '#2D9BFF', 0.36),
    box(art, material, 36, 20, 416, 446, 50),
    // the display
    rect(64, 34, 360, 26, 13, material.ink),
    rect(82, 44, 60, 6, 3, '#7CC6FF'),
    statusLight(art, true, 402, 47, '#7CC6FF', 6),
    // the round window with five plates in their rack
    circle(244, 262, 190, material.bezel),
    circle(244, 262, 181, material.ink),
    group(
      inside,
      circle(244, 262, 172, art.linear(['#1F4E80', '#16304F', '#12233D'])),
      [132, 188, 244, 300, 356].map(plate),
      rect(60, 398, 368, 7, 3, '#7CC6FF', { opacity: 0.9 }),
    ),
    drop(118, 190, 6),
    drop(150, 148, 4.5),
    drop(356, 166, 6),
    drop(332, 132, 4),
    drop(384, 216, 4.5),
    drop(104, 240, 4),
    gleam('M98 216A154 154 0 0 1 196 116', 9, 0.34),
  ];
}

export const pictures = {
  'drum-ring': [600, 600, drumRing],
  'dishwasher-round': [488, 488, dishwasher],
};
