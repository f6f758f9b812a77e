// Gateways and what is wired to them, as their own pages show them.
import { circle, group, line, path, rect } from '../kit.mjs';
import { UNLIT, body, box, disc, gleam, groundShadow, halo, statusLight, rim } from '../device-parts.mjs';

export const drawings = {};

/** The colour of their lights. */
const SPARK = '#1BE0B6';
const RING = ['#7FF5DC', '#22C9A5'];

drawings['gateway-slim'] = (art) => {
  const material = body(art, true);
  art.add(
    halo(art, 120, 90, 90, SPARK, 0.42),
    groundShadow(art, 120, 207, 110),
    rect(78, 20, 84, 186, 34, material.round),
    rim(art, 78, 20, 84, 186, 34, 0.9),
    // the ring of light around the key, and the slots
    circle(120, 74, 25, art.linear(RING, 'd')),
    circle(120, 74, 18, material.face),
    [160, 171, 182].map((y) => rect(104, y, 32, 5, 2.5, material.deep, { opacity: 0.6 })),
  );
};

drawings['sensor-hub'] = (art) => {
  const material = body(art, true);
  const sensor = (x, y, corner, color) => [
    box(art, material, x - 34, y - 34, 68, 68, corner),
    circle(x, y, 17, color, { opacity: 0.28 }),
    circle(x, y, 11, color),
  ];
  art.add(
    halo(art, 120, 120, 118, SPARK, 0.34),
    sensor(62, 62, 34, '#5FDC7A'),
    sensor(178, 62, 20, '#57A1FF'),
    sensor(62, 178, 20, '#FFB23E'),
    sensor(178, 178, 34, '#A07BFF'),
    // the hub between them
    disc(art, material, 120, 120, 42),
    circle(120, 120, 27, art.linear(RING, 'd')),
    circle(120, 120, 20, material.ink),
    circle(120, 120, 5, SPARK),
  );
};

drawings['climate-gateway-wide'] = (art) => {
  const material = body(art, true);
  art.add(
    halo(art, 120, 110, 108, '#57A1FF', 0.34),
    // the pipes and their nuts: the first is cold, the last warm
    ['#57A1FF', '#AEB8CA', '#AEB8CA', '#AEB8CA', '#FF7E2E'].map((color, i) => [
      rect(50 + i * 32, 160, 12, 40, 5, color),
      rect(46 + i * 32, 154, 20, 18, 4, material.line),
    ]),
    box(art, material, 16, 58, 208, 104, 18),
    // the screen: a slider for the temperature and a line of text
    rect(34, 76, 116, 68, 12, material.ink),
    rect(50, 118, 84, 8, 4, art.linear(['#57A1FF', '#B79BFF', '#FF9D45'], 'h')),
    circle(108, 122, 9, '#FFFFFF'),
    rect(50, 92, 40, 7, 3.5, '#FFFFFF', { opacity: 0.85 }),
    // the status light, the key and the slots
    statusLight(art, true, 176, 92, SPARK, 6),
    circle(200, 92, 6, material.deep),
    [114, 125, 136].map((y) => rect(168, y, 40, 5, 2.5, material.deep, { opacity: 0.7 })),
  );
};

drawings['terminal-module'] = (art) => {
  const material = body(art, true);
  const screws = (y) =>
    [0, 1, 2, 3, 4, 5].map((i) => {
      const x = 57 + i * 25.2;
      return [circle(x, y, 8.5, '#C79A55'), circle(x - 1, y - 1, 7, '#F0CB8A'), rect(x - 6, y - 1.5, 12, 3, 1.5, '#8A6230')];
    });
  art.add(
    halo(art, 120, 120, 116, SPARK, 0.3),
    // three wires above and below
    ['#57A1FF', '#FF9D45', '#AEB8CA'].map((color, i) => [
      line(`M${70 + i * 50} 52V22`, color, 8),
      line(`M${70 + i * 50} 188V218`, color, 8),
    ]),
    box(art, material, 28, 40, 184, 160, 18),
    // the rows of terminals
    rect(40, 52, 160, 30, 8, '#A7B0C2'),
    rect(40, 158, 160, 30, 8, '#A7B0C2'),
    screws(67),
    screws(173),
    // the window: three lights on, one off, and two lines of text
    rect(48, 96, 144, 48, 12, material.ink),
    [68, 90, 112].map((x) => statusLight(art, true, x, 120, SPARK, 5)),
    circle(134, 120, 5, UNLIT),
    rect(160, 112, 18, 5, 2.5, '#FFFFFF', { opacity: 0.5 }),
    rect(160, 123, 12, 5, 2.5, '#FFFFFF', { opacity: 0.3 }),
  );
};

/** The gateway from behind, with its two sockets. */
const gatewayBack = (art, material) => [
  groundShadow(art, 120, 186, 180),
  box(art, material, 24, 62, 192, 122, 34),
  rect(42, 146, 22, 18, 4, material.ink),
  rect(70, 146, 22, 18, 4, material.ink),
  circle(53, 155, 3.5, '#8C96AA'),
];

drawings['gateway-reset'] = (art) => {
  const material = body(art, true);
  art.add(
    gatewayBack(art, material),
    // the slots
    [84, 96, 108].map((y) => rect(46, y, 44, 5, 2.5, material.deep, { opacity: 0.55 })),
    // the key to press, with light around it
    circle(138, 112, 40, SPARK, { opacity: 0.16 }),
    circle(138, 112, 27, SPARK, { opacity: 0.3 }),
    circle(138, 112, 15, '#22C9A5'),
  );
  const skin = art.linearAt(0, 0, 0, 142, [
    [0, '#FFD3B4'],
    [0.66, '#DB9A74'],
    [1, '#DB9A74', 0],
  ]);
  art.add(
    group(
      'transform="translate(142 114) rotate(-38)"',
      // the finger and its nail
      path('M-17 11A17 17 0 0 1 17 11L22 150H-22Z', skin),
      rect(-10, 0, 20, 22, 9, '#FFF1E6', { opacity: 0.9 }),
    ),
  );
};

drawings['gateway-label'] = (art) => {
  const material = body(art, true);
  const bars = [0, 8, 13, 22, 28, 37, 42, 51, 56, 64, 72];
  art.add(
    gatewayBack(art, material),
    // the label with its bar code and its number
    rect(112, 82, 84, 58, 8, '#FFFFFF'),
    bars.map((x, i) => rect(117 + x, 90, i % 3 ? 3 : 5, 28, 0, '#1E2231')),
    rect(122, 124, 46, 6, 3, '#8C96AA'),
    // the corners of the frame in which the phone reads it
    line(
      'M102 92V82Q102 72 112 72H122M186 72H196Q206 72 206 82V92M206 130V140Q206 150 196 150H186M122 150H112Q102 150 102 140V130',
      '#22C9A5',
      7,
    ),
  );
};

drawings['knob-panel'] = (art) => {
  const material = body(art, true);
  art.add(
    halo(art, 120, 120, 118, SPARK, 0.26),
    box(art, material, 36, 36, 168, 168, 32),
    rect(45, 45, 150, 150, 24, material.ink),
    // the scale around the knob, and the part of it that is lit
    gleam('M84.600 155.400A50 50 0 1 1 155.400 155.400', 8, 0.16),
    path('M84.600 155.400A50 50 0 0 1 120 70', 'none', {
      stroke: art.linearAt(70, 150, 130, 70, ['#22C9A5', '#7FF5DC']),
      'stroke-width': 8,
      'stroke-linecap': 'round',
    }),
    // the knob with its shadow and its mark
    circle(120, 122, 39, '#11141F', { opacity: 0.6 }),
    circle(120, 120, 37, art.linear(['#FFFFFF', '#A7B0C2'], 'd')),
    circle(120, 120, 29, art.linear(['#C3CBD9', '#F1F4F8'], 'd')),
    rect(117, 96, 6, 12, 3, '#22C9A5'),
  );
};
