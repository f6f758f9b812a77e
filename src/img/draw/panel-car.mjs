// The car, of no make.
import { circle, ellipse, line, path, rect, fading } from './kit.mjs';
import { body, glow } from './device-parts.mjs';
import { sign } from './sign.mjs';

const GLASS = ['#5C6D92', '#2A3148'];

const wheel = (art, x) => [
  circle(x, 194, 46, '#14161F'),
  circle(x, 194, 29.4, art.linear(['#E4E9F1', '#8C96AA'], 'd')),
  // the spokes and the hub
  [0, 72, 144, 216, 288].map((degrees) => rect(x - 3.2, 168.2, 6.4, 18.4, 2.3, '#5A6375', { transform: `rotate(${degrees} ${x} 194)` })),
  circle(x, 194, 6.9, '#5A6375'),
];

function carFromSide(art) {
  const paint = art.linearAt(0, 40, 0, 210, ['#F8FAFC', '#CBD3E0', '#8590A6']);
  return [
    ellipse(320, 232, 300, 15, art.radial(fading('#0B0E18', 0.42))),
    path(
      'M26 176C22 148 34 128 62 120L146 104C190 66 240 42 316 42C396 42 444 70 486 104L570 122C604 130 618 150 616 178C616 194 608 204 592 204H52C36 204 28 194 26 176Z',
      paint,
    ),
    // the windows and the light on the first
    path('M170 106C206 76 244 58 300 57V108H176Q166 108 170 106Z', art.linear(GLASS, 'd')),
    path('M314 57C380 57 420 76 456 104Q460 108 454 108H314Z', art.linear(GLASS, 'd')),
    path('M206 84L236 66L214 108H186Z', '#FFFFFF', { opacity: 0.2 }),
    // the edges of the doors and their handles
    line('M307 112V190M176 118C168 140 172 170 182 192M458 116C464 140 462 150 456 160', '#7D879B', 2.5, { opacity: 0.55 }),
    rect(268, 126, 30, 6, 3, '#7D879B', { opacity: 0.8 }),
    rect(400, 126, 30, 6, 3, '#7D879B', { opacity: 0.8 }),
    // the headlight and the rear light
    path('M28 152Q52 138 72 140Q64 158 30 164Z', '#FFF4D6'),
    glow(art, 44, 152, 42, '#FFD27A', 0.5),
    path('M614 152Q592 140 574 142Q582 160 616 164Z', '#E8606A'),
    // the wheels in their arches
    path('M84 204A58 58 0 0 1 200 204ZM436 204A58 58 0 0 1 552 204Z', '#1E2231'),
    wheel(art, 142),
    wheel(art, 494),
  ];
}

/** A seat from above: the cushion, the back and the headrest. */
const seat = (art, x, y, width) => [
  rect(x - width / 2, y, width, width * 0.92, width * 0.26, art.linear(['#FFCBA4', '#C98563'], 'd')),
  rect(x - width / 2, y + width * 0.74, width, width * 0.36, width * 0.16, art.linear(['#E3A580', '#A9664C'])),
  rect(x - width * 0.24, y + width * 0.98, width * 0.48, width * 0.2, width * 0.1, '#B97355'),
];

function carFromAbove(art) {
  const material = body(art, true);
  const shadow = art.radial([
    [0.7, '#0B0E18', 0.3],
    [1, '#0B0E18', 0],
  ]);
  const paint = art.linearAt(38, 0, 362, 0, [
    [0, '#C3CBD9'],
    [0.28, '#F8FAFC'],
    [1, '#A7B0C2'],
  ]);
  return [
    ellipse(200, 380, 190, 372, shadow),
    // the wheels and the body
    rect(20, 130, 34, 96, 14, '#1E2231'),
    rect(346, 130, 34, 96, 14, '#1E2231'),
    rect(20, 540, 34, 96, 14, '#1E2231'),
    rect(346, 540, 34, 96, 14, '#1E2231'),
    path(
      'M200 16C272 16 336 34 350 92C362 150 362 250 362 380S362 620 350 690C338 736 270 748 200 748S62 736 50 690C38 620 38 510 38 380S38 150 50 92C64 34 128 16 200 16Z',
      paint,
    ),
    // the windscreen, the rear window and the inside
    path('M78 250C110 206 290 206 322 250L304 300H96Z', art.linear(GLASS, 'd')),
    path('M96 660H304L318 690C280 712 120 712 82 690Z', art.linear(GLASS.toReversed(), 'd')),
    rect(74, 296, 252, 368, 40, art.linear(['#33394C', '#23283A'])),
    // the edges of the bonnet, the mirrors and the headlights
    path('M92 196Q200 168 308 196M110 60Q200 36 290 60', 'none', { stroke: '#8C96AA', 'stroke-width': 3, opacity: 0.5 }),
    rect(24, 262, 24, 36, 10, material.face),
    rect(352, 262, 24, 36, 10, material.face),
    path('M58 88Q70 54 108 42L100 66Q78 76 70 96ZM342 88Q330 54 292 42L300 66Q322 76 330 96Z', '#FFF4D6'),
    // the steering wheel and the seats
    ellipse(143, 336, 30, 10, 'none', { stroke: '#8C96AA', 'stroke-width': 7 }),
    seat(art, 143, 366, 92),
    seat(art, 257, 366, 92),
    seat(art, 118, 530, 74),
    seat(art, 200, 530, 74),
    seat(art, 282, 530, 74),
  ];
}

/** A seat with three waves of warmth, of which `level` glow. */
const seatHeat = (level) => () => [
  sign('seat', 0, 0, 60, '#7C7E85'),
  [-21.6, -10.8, 0].map((x, i) =>
    i < level ? sign('seat-wave', x, 0, 60, '#FF7E2E') : sign('seat-wave', x, 0, 60, '#7C7E85', { opacity: 0.35 }),
  ),
];

export const pictures = {
  car: [640, 250, carFromSide],
  'car-above': [400, 764, carFromAbove],
  'seat-heat-1': [60, 60, seatHeat(1)],
  'seat-heat-2': [60, 60, seatHeat(2)],
};
