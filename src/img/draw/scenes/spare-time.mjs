// Scenes of spare time: a film, a book, a hammock.
import { circle, ellipse, group, line, path, rect, fading } from '../kit.mjs';
import { beam, lampGlow } from '../light.mjs';
import { LIGHT, background, lampshade, wall } from './parts.mjs';

function film(art) {
  /** Somebody seen from behind: the upper edge is lit by the screen. */
  const backlit = (edge, color, dark, edgeHeight) =>
    art.linear([
      [0, edge],
      [edgeHeight, color],
      [1, dark],
    ]);
  const head = (x, y, radius) => circle(x, y, radius, backlit('#B985B8', '#3A2D70', '#1E1840', 0.3));
  return [
    background(art.linear(['#2C2358', '#4A3A8C', '#1B1638'])),
    lampGlow(art, 120, 96, 140, 0.5, '#B79BFF'),
    // the screen, on which the sun sets behind hills
    rect(36, 42, 168, 100, 8, art.linear(['#5B4DB8', '#C574A8', '#FFB48A'])),
    circle(146, 104, 17, LIGHT),
    path('M36 124Q74 92 108 114T204 108V134Q204 142 196 142H44Q36 142 36 134Z', '#3A2A68'),
    // its light in the room
    beam(art, 'M36 142H204L250 240H-10Z', [142, '#F3B7C4', 0.34], [240, '#F3B7C4', 0]),
    // two who watch, over the back of a sofa with its arms
    head(92, 170, 19),
    head(138, 166, 21),
    path('M30 240V204Q30 184 50 184H190Q210 184 210 204V240Z', backlit('#A878C4', '#4A3A8C', '#1E1840', 0.14)),
    path('M14 240V212Q14 198 28 198T42 212V240ZM198 240V212Q198 198 212 198T226 212V240Z', backlit('#8C67B4', '#3A2D70', '#1A1538', 0.2)),
  ];
}

function read(art) {
  return [
    wall(art, ['#5F9FC4', '#2F5F8C', '#14294A']),
    lampGlow(art, 74, 84, 150, 0.85),
    // the floor
    rect(0, 196, 240, 44, 0, art.linearAt(200, 196, 0, 240, ['#3F6F96', '#10213C'])),
    // the lamp
    rect(56, 98, 6, 108, 0, '#1A2238'),
    ellipse(59, 206, 24, 5, '#0F1A30'),
    lampshade(art, 59, 50, 84, 54),
    // the armchair: shadow, back, seat, arms
    ellipse(159, 204, 72, 9, art.radial(fading('#05070E', 0.6))),
    rect(106, 84, 104, 98, 28, art.linearAt(106, 84, 210, 190, ['#F7AE84', '#A05847'])),
    rect(100, 150, 116, 46, 12, art.linearAt(100, 150, 216, 196, ['#FFC9A0', '#C4745A'])),
    rect(90, 128, 32, 74, 15, art.linearAt(90, 128, 122, 202, ['#FFC39C', '#B0644E'])),
    rect(196, 128, 32, 74, 15, art.linearAt(196, 128, 228, 202, ['#E39470', '#8C4A3E'])),
    // the open book
    path('M159 146Q142 132 122 137V112Q142 107 159 121Q176 107 196 112V137Q176 132 159 146Z', '#FFFFFF'),
    path('M159 121V146', 'none', { stroke: '#7FA3C4', 'stroke-width': 4 }),
    line('M131 121Q142 119 150 124M187 121Q176 119 168 124', '#9DB8D0', 3),
  ];
}

const leisure = (art) => [
  background(art.linear(['#4F6FB0', '#C98AA0', '#FFB98A', '#FFD9A0'])),
  // the sun
  lampGlow(art, 120, 112, 130, 0.9, '#FFF3CF'),
  circle(120, 112, 34, '#FFFBEF'),
  // the sea, the light on it, the sand
  path('M0 150Q60 134 120 144T240 138V240H0Z', '#5E7FA8'),
  path('M0 150Q60 134 120 144T240 138V156Q120 166 0 164Z', '#FFE3B8', { opacity: 0.35 }),
  path('M0 192Q90 174 240 190V240H0Z', art.linearAt(0, 176, 0, 240, ['#E0A878', '#8C5A52'])),
  // the hammock: posts, ropes, cloth, pillow
  line('M26 214V60M214 214V60', '#4A2F36', 10),
  line('M26 92L52 128M214 92L188 128', '#FFF1D6', 4),
  path('M44 118Q120 220 196 118Q176 196 120 196T44 118Z', art.linear(['#FF9A7A', '#C2506A'])),
  path('M44 118Q120 206 196 118Q172 178 120 178T44 118Z', art.linear(['#FFE3C0', '#FFB08A'])),
  group({ transform: 'rotate(26 78 146)' }, rect(58, 136, 42, 20, 10, '#FFFFFF')),
];

export const spareTime = { film, read, leisure };
