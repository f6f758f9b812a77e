// Scenes of cooking and eating.
import { circle, ellipse, line, path, rect } from '../kit.mjs';
import { beam, lampGlow } from '../light.mjs';
import { LIGHT, placed, roundSide, table, wall } from './parts.mjs';

const steam = (art, x, y, height, width) =>
  line(
    `M${x} ${y}C${x - height * 0.36} ${y - height * 0.36} ${x + height * 0.36} ${y - height * 0.64} ${x} ${y - height}`,
    art.linearAt(0, y, 0, y - height, [
      ['#FFFFFF', 0.8],
      ['#FFFFFF', 0.04],
    ]),
    width,
  );

const cook = (art) => [
  wall(art, ['#9CC0A2', '#4F7A62', '#1F3A30']),
  lampGlow(art, 120, 150, 150, 0.75),
  steam(art, 88, 82, 48, 10),
  steam(art, 120, 82, 62, 10),
  steam(art, 152, 82, 48, 10),
  // the worktop
  rect(0, 186, 240, 54, 0, art.linearAt(200, 186, 20, 240, ['#E9B488', '#7A4A36'])),
  rect(0, 182, 240, 12, 0, art.linearAt(220, 0, 20, 0, ['#FFF8E8', '#C9BFA4'])),
  // the hob and its flames
  rect(54, 172, 132, 12, 4, '#22302B'),
  path(
    'M72 172Q80 152 88 172Q96 152 104 172Q112 152 120 172Q128 152 136 172Q144 152 152 172Q160 152 168 172Z',
    art.linear(['#FFE36A', '#FF7E2E']),
  ),
  // the pot: handles, body, lid, knob
  rect(30, 114, 180, 14, 7, '#8C3F30'),
  path('M56 100H184V138Q184 164 158 164H82Q56 164 56 138Z', roundSide(art, '#E58A63', '#FFB58E', '#A8503C')),
  rect(48, 90, 144, 14, 7, art.linear(['#FFCBA8', '#C46B50'], 'h')),
  rect(106, 76, 28, 16, 7, '#8C3F30'),
];

function dinner(art) {
  const wineGlass = (x) =>
    placed(
      x,
      177,
      0,
      0.8,
      path('M-15 -78H15L17 -52C18 -38 10 -30 0 -30S-18 -38 -17 -52Z', '#FFFFFF', { opacity: 0.32 }),
      // the wine
      path('M-17 -56H17C18 -40 10 -33 0 -33S-18 -40 -17 -56Z', '#C2354A'),
      // stem and foot
      rect(-2.5, -32, 5, 28, 0, '#FFFFFF', { opacity: 0.75 }),
      rect(-14, -5, 28, 5, 2.5, '#FFFFFF', { opacity: 0.85 }),
    );
  return [
    wall(art, ['#B5655A', '#6E3344', '#34182C']),
    lampGlow(art, 120, 96, 150, 0.8),
    // the lamp and its light
    line('M120 0V44', '#2A1220', 4),
    path('M78 84A42 42 0 0 1 162 84Z', art.linear(['#FFD3A0', '#C46B4A'], 'h')),
    ellipse(120, 84, 39, 7, LIGHT),
    beam(art, 'M84 88H156L214 176H26Z', [88, '#FFE3AE', 0.5], [176, '#FFE3AE', 0.05]),
    table(art, 176, ['#FFE9CC', '#D9A98A'], ['#F3D3BC', '#8C4A4C']),
    // a bowl of fruit
    path('M84 148H156A36 26 0 0 1 84 148Z', art.linear(['#FFFFFF', '#D9C2BC'], 'd')),
    circle(104, 142, 12, '#F0935E'),
    circle(136, 142, 12, '#D9694C'),
    circle(120, 137, 14, '#F8B950'),
    wineGlass(54),
    wineGlass(186),
  ];
}

const afternoonTea = (art) => [
  wall(art, ['#FFE3C4', '#F2B79A', '#C9806E']),
  // the window: sky, sun, hill, bar, frame, sill
  rect(28, 0, 184, 128, 0, art.linear(['#A9D4EC', '#E4F0E4'])),
  lampGlow(art, 170, 44, 100, 0.8, '#FFF3CF'),
  path('M28 98Q80 72 130 92T212 84V128H28Z', '#A7C79A'),
  rect(116, 0, 8, 128, 0, '#FFFBF2'),
  rect(20, 0, 10, 136, 0, '#FFFBF2'),
  rect(210, 0, 10, 136, 0, '#FFFBF2'),
  rect(12, 126, 216, 12, 5, '#FFFBF2'),
  table(art, 192, ['#FFFFFF', '#E6CDBE'], ['#F6D9C6', '#A0645A']),
  // the teapot: handle, spout, body, knob, lid
  line('M40 140Q14 140 20 162T48 178', '#327A78', 9),
  path('M112 172L136 132Q140 126 148 128L136 146L120 184Z', '#4F9C94'),
  path(
    'M80 118C112 118 124 142 124 162C124 184 108 194 96 194H64C52 194 36 184 36 162C36 142 48 118 80 118Z',
    roundSide(art, '#5FAFA6', '#9BDCD0', '#327A78'),
  ),
  circle(80, 110, 9, '#327A78'),
  rect(58, 117, 44, 8, 4, '#C8F0E6'),
  // the cup: saucer, body, handle, tea
  steam(art, 178, 140, 44, 8),
  ellipse(178, 191, 44, 6, '#FFF8EC'),
  path('M146 148H206V160C206 178 194 188 182 188H170C158 188 146 178 146 160Z', roundSide(art, '#FFE9D6', '#FFFFFF', '#E0B8A4')),
  path('M206 154Q222 152 221 163T202 174', 'none', { stroke: '#F2D3C0', 'stroke-width': 7 }),
  ellipse(176, 149, 27, 4, '#B5673E'),
];

export const meals = { cook, dinner, 'afternoon-tea': afternoonTea };
