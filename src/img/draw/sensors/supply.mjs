// What measures and cuts off a home's water and electricity.
import { circle, line, path, rect } from '../kit.mjs';
import { DIM, UNLIT, WATER, body, box, disc, groundShadow, halo, statusLight } from '../device-parts.mjs';
import { drop, placed } from '../device-signs.mjs';

export const drawings = {};

drawings['pressure-gauge'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 106, 106, '#57A1FF', 0.36));
  art.add(
    // the thread and the nut below the gauge
    rect(104, 172, 32, 40, 6, material.round),
    rect(96, 184, 48, 14, 5, material.deep),
    disc(art, material, 120, 106, 80),
    circle(120, 106, 64, material.ink),
    // the scale and its red end
    line('M78.4 130.0A48 48 0 0 1 156.8 75.1', on ? art.linear(['#8CC4FF', '#57A1FF'], 'h') : UNLIT, 9),
    line('M163.9 86.5A48 48 0 0 1 161.6 130.0', on ? '#FF7468' : UNLIT, 9),
    // the hand
    line('M120 106L136.9 74.2', on ? '#FFFFFF' : DIM, 7),
    circle(120, 106, 10, on ? '#FFFFFF' : DIM),
  );
};

/** What a pipe is made of, from its upper to its lower edge. */
const metal = (art, on) =>
  art.linear(
    on
      ? [
          [0, '#D5DBE6'],
          [0.3, '#F8FAFC'],
          [1, '#98A2B5'],
        ]
      : [
          [0, '#9AA2B2'],
          [0.3, '#BCC3CF'],
          [1, '#727B8D'],
        ],
  );

/** A pipe across the drawing with a nut at either end. */
const pipe = (art, on, y, height) => [
  rect(18, y, 204, height, 5, metal(art, on)),
  rect(40, y - 6, 16, height + 12, 5, metal(art, on)),
  rect(184, y - 6, 16, height + 12, 5, metal(art, on)),
];

drawings['water-meter'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 106, 106, '#57A1FF', 0.38));
  art.add(
    pipe(art, on, 158, 28),
    disc(art, material, 120, 112, 80),
    circle(120, 112, 63, on ? art.linear(['#1F4E80', '#12233D']) : material.ink),
    // five digits, the last two fainter, and a drop
    [77, 95, 113, 131, 149].map((x) => rect(x, 78, 14, 22, 4, on ? '#FFFFFF' : DIM, { opacity: x > 113 ? 0.45 : 0.95 })),
    placed(120, 138, 0.5, drop(on ? art.linear(WATER) : DIM)),
  );
};

drawings.valve = (art, on) => {
  const material = body(art, on);
  const color = '#39D1FF';
  if (on) art.add(halo(art, 120, 112, 112, color, 0.36));
  art.add(
    pipe(art, on, 150, 36),
    path('M82 140H158L166 196H74Z', metal(art, on)),
    // the motor on its neck
    rect(108, 108, 24, 36, 4, material.deep),
    box(art, material, 66, 56, 108, 62, 20),
    statusLight(art, on, 120, 87, color, 8),
    // the lever: along the pipe while the water flows
    on ? rect(70, 34, 100, 18, 9, art.linear(['#8FE3FF', '#2D9BFF'], 'h')) : rect(106, 26, 28, 34, 9, UNLIT),
    circle(120, 43, 12, material.face),
  );
  if (on) art.add(line('M84 168H150M138 157L151 168L138 179', '#2D9BFF', 8));
};

drawings.breaker = (art, on) => {
  const material = body(art, on);
  const color = '#62CC3C';
  const screw = (y) => [
    circle(120, y, 13, material.deep),
    circle(120, y, 10, material.face),
    rect(111, y - 1.5, 18, 3, 1.5, material.line),
  ];
  if (on) art.add(halo(art, 120, 116, 114, color, 0.4));
  art.add(
    groundShadow(art, 120, 208, 130),
    box(art, material, 68, 26, 104, 180, 16),
    screw(51),
    screw(181),
    // the middle stands out and throws a shadow; in it is the hollow of the lever
    rect(68, 74, 104, 84, 0, '#0B0E18', { opacity: 0.1 }),
    box(art, material, 64, 72, 112, 84, 10),
    rect(88, 82, 64, 64, 12, material.ink),
    // the coloured field that the lever leaves free
    rect(96, on ? 122 : 90, 48, 16, 5, on ? art.linear(['#A6F07E', color]) : UNLIT),
    // the lever, up while the current flows, with its shadow and its notch
    rect(94, on ? 76 : 114, 52, 38, 9, '#0B0E18', { opacity: 0.3 }),
    rect(94, on ? 74 : 112, 52, 38, 9, art.linear(on ? ['#FFFFFF', '#C9D0DC'] : ['#C6CCD7', '#959DAD'])),
    rect(104, on ? 90 : 128, 32, 5, 2.5, material.line),
  );
};

drawings['electricity-meter'] = (art, on) => {
  const material = body(art, on);
  const color = '#FFB02E';
  if (on) art.add(halo(art, 120, 116, 114, color, 0.4));
  art.add(
    // the wires and the body
    [87, 115, 143].map((x) => rect(x, 186, 10, 30, 4, material.line)),
    box(art, material, 46, 24, 148, 172, 26),
    // the window with a flash
    rect(62, 40, 116, 78, 16, material.ink),
    path('M126 46L98 82H116L110 112L142 74H122Z', on ? art.linear(['#FFE36A', '#FF9D2E']) : DIM),
    // the disc that turns, seen from the side, with its red mark
    rect(62, 134, 116, 22, 11, material.deep),
    rect(70, 141, 100, 8, 4, on ? '#FFFFFF' : '#A3ABBA'),
    rect(on ? 128 : 92, 141, 22, 8, 0, on ? '#E83939' : UNLIT),
    // the status light and the label
    statusLight(art, on, 160, 176, color, 5.5),
    rect(64, 173, 44, 6, 3, material.deep),
  );
};
