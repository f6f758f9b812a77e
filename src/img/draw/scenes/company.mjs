// Scenes with others: a meeting, a party, an evening for two, many lamps at once.
import { circle, ellipse, group, line, path, polygon, rect } from '../kit.mjs';
import { beam, lampGlow } from '../light.mjs';
import { LIGHT, background, lampshade, placed, roundSide, table, wall } from './parts.mjs';

function meeting(art) {
  const chair = (x, y, scale, colors) =>
    group({ transform: `translate(${x} ${y}) scale(${scale})` }, rect(-22, -44, 44, 58, 14, art.linear(colors, 'd')));
  const tabletop = [
    [48, 134],
    [192, 134],
    [236, 186],
    [4, 186],
  ];
  return [
    wall(art, ['#7F9CC4', '#40567F', '#1A2440']),
    lampGlow(art, 120, 64, 150, 0.7),
    // the lamp and its light
    line('M72 0V44M168 0V44', '#141C34', 4),
    rect(46, 42, 148, 16, 8, '#22304F'),
    rect(52, 52, 136, 8, 4, LIGHT),
    beam(art, 'M54 60H186L216 150H24Z', [60, '#FFE9BE', 0.5], [150, '#FFE9BE', 0.04]),
    // the chairs behind the table
    chair(58, 126, 0.8, ['#9DB4DC', '#4A5F8C']),
    chair(120, 122, 0.8, ['#F2A98A', '#A85A4C']),
    chair(182, 126, 0.8, ['#9DB4DC', '#4A5F8C']),
    // the table and its edge
    path(polygon(tabletop, 12), art.linearAt(0, 134, 0, 186, ['#FFE6C4', '#D99F74'])),
    path('M4 180H236V190Q236 198 228 198H12Q4 198 4 190Z', '#8C5540'),
    // paper and cups
    rect(104, 146, 32, 18, 4, '#FFFFFF', { opacity: 0.85 }),
    ellipse(74, 160, 9, 4, '#FFFFFF', { opacity: 0.85 }),
    ellipse(166, 160, 9, 4, '#FFFFFF', { opacity: 0.85 }),
    // the chairs in front
    chair(64, 226, 1.3, ['#7F9ACB', '#34486F']),
    chair(176, 226, 1.3, ['#7F9ACB', '#34486F']),
  ];
}

function party(art) {
  /** A bulb of the string of lights, at a share of its length. */
  function bulb(share, color) {
    const x = share * 240;
    const y = 2 * share * (1 - share) * 92 + 12;
    return [
      lampGlow(art, x, y + 12, 34, 0.8, color),
      rect(x - 5, y - 2, 10, 8, 2, '#1A0C38'),
      circle(x, y + 13, 11, color),
      circle(x - 3, y + 10, 3.5, '#FFFFFF', { opacity: 0.8 }),
    ];
  }
  const champagneGlass = (x, degrees) =>
    placed(
      x,
      230,
      degrees,
      1.12,
      path('M-19 -118H19L15 -66Q12 -50 0 -50T-15 -66Z', '#FFFFFF', { opacity: 0.34 }),
      // the wine
      path('M-17.5 -98H17.5L15 -66Q12 -50 0 -50T-15 -66Z', art.linear(['#FFE9A8', '#FFB23E'])),
      // stem and foot
      rect(-3, -52, 6, 46, 0, '#FFFFFF', { opacity: 0.8 }),
      rect(-20, -8, 40, 7, 3.5, '#FFFFFF', { opacity: 0.9 }),
      // bubbles
      circle(-5, -78, 3, '#FFFFFF'),
      circle(6, -88, 2.5, '#FFFFFF'),
    );
  return [
    background(art.linear(['#3A1F6E', '#7A2F8C', '#2A1450'])),
    lampGlow(art, 120, 140, 130, 0.7, '#FF8AD0'),
    line('M0 12Q120 104 240 12', '#1A0C38', 4),
    ['#FFD25E', '#FF7EA8', '#5FE0C8', '#63B8FF', '#FFB05E'].map((color, index) => bulb(0.1 + index * 0.2, color)),
    champagneGlass(71, 13),
    champagneGlass(169, -13),
  ];
}

function romantic(art) {
  const candle = (x, y, height) => [
    // the flame
    path(
      `M${x} ${y - 44}C${x + 4} ${y - 30} ${x + 13} ${y - 26} ${x + 13} ${y - 14}A13 13 0 0 1 ${x - 13} ${y - 14}C${x - 13} ${y - 26} ${x - 4} ${y - 30} ${x} ${y - 44}Z`,
      art.linear(['#FFF6DF', '#FFB23E']),
    ),
    // wick, wax, holder
    rect(x - 2, y - 8, 4, 10, 0, '#5A2A2A'),
    rect(x - 14, y, 28, height, 6, roundSide(art, '#FFE3CC', '#FFFFFF', '#E0A0A0')),
    rect(x - 22, y + height - 6, 44, 10, 5, '#E9B06A'),
  ];
  return [
    wall(art, ['#A83A5C', '#5C1F44', '#240E2A']),
    lampGlow(art, 92, 84, 130, 0.85),
    lampGlow(art, 160, 116, 90, 0.6),
    table(art, 196, ['#F7C6C0', '#A8566A'], ['#8C3A56', '#3A1430']),
    candle(64, 92, 102),
    candle(112, 128, 66),
    // the stem of the rose, its leaf, the vase
    line('M178 164Q174 132 176 108', '#4F8C6A', 6),
    path('M176 138Q200 136 204 116Q182 116 176 138Z', '#5FA07A'),
    path('M166 150H190L186 164Q198 172 194 194H162Q158 172 170 164Z', roundSide(art, '#E8B8C8', '#FFFFFF', '#B0708C')),
    // the rose
    circle(176, 84, 28, art.linear(['#FF8A94', '#C2304E'], 'd')),
    path('M150 76Q160 112 202 94Q196 114 176 114Q150 112 150 76Z', '#A8203F'),
    path('M162 72Q176 60 190 72Q192 90 176 92Q162 90 162 72Z', '#FFB0B4'),
    path('M169 76Q177 70 184 77Q182 86 175 85Q169 83 169 76Z', '#C2304E'),
  ];
}

const together = (art) => [
  wall(art, ['#5FB5A6', '#2C6F70', '#123440']),
  lampGlow(art, 54, 92, 90, 0.75),
  lampGlow(art, 126, 62, 90, 0.75),
  lampGlow(art, 190, 132, 80, 0.75),
  // the floor
  rect(0, 200, 240, 40, 0, art.linearAt(200, 200, 0, 240, ['#3A7F7C', '#0E2A34'])),
  // the floor lamp
  rect(50, 110, 7, 96, 0, '#14262E'),
  ellipse(54, 206, 24, 5, '#0C1E26'),
  lampshade(art, 54, 66, 74, 48),
  // the ceiling lamp
  line('M126 0V36', '#14262E', 4),
  path('M92 68A34 34 0 0 1 160 68Z', art.linear(['#FFF6E0', '#FFC678'])),
  ellipse(126, 68, 31, 5, '#FFFFFF'),
  // the table
  rect(142, 172, 96, 12, 5, art.linearAt(142, 0, 238, 0, ['#FFDDB0', '#B07A52'])),
  rect(152, 184, 8, 30, 2, '#7A4E38'),
  rect(220, 184, 8, 30, 2, '#7A4E38'),
  // the table lamp
  rect(186, 146, 8, 26, 0, '#F7EBD8'),
  rect(174, 166, 32, 7, 3.5, '#F7EBD8'),
  lampshade(art, 190, 112, 60, 38),
];

export const company = { meeting, party, romantic, together };
