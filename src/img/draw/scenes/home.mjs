// Scenes of a day at home: leaving and coming back, waking up and sleeping, cleaning, and the one that stands for any scene.
import { circle, ellipse, group, line, path, polygon, rect } from '../kit.mjs';
import { beam, lampGlow } from '../light.mjs';
import { LIGHT, background, wall } from './parts.mjs';
import { moon } from '../sky-parts.mjs';

/** One house, dark when everyone has left, lit when somebody is home. */
function house(art, isLit) {
  const window = (x) => [
    rect(x, 134, 30, 34, 5, isLit ? art.linear([LIGHT, '#FFC062']) : '#2B4A75'),
    isLit ? '' : rect(x + 4, 138, 12, 3, 1.5, '#FFF', { opacity: 0.25 }),
  ];
  const walls = [
    [58, 112],
    [182, 112],
    [182, 204],
    [58, 204],
  ];
  const roof = [
    [120, 50, 10],
    [206, 118, 9],
    [34, 118, 9],
  ];
  return [
    background(art.linear(isLit ? ['#2B4F8C', '#6F74B8', '#E79C86'] : ['#1B3A6B', '#3568A6', '#7FA9CF'])),
    isLit ? lampGlow(art, 120, 150, 130, 0.5) : moon(186, 52, 17, '#EAF3FF'),
    // the hills
    path('M0 176Q60 150 120 168T240 158V240H0Z', isLit ? '#4A4274' : '#1E3F6D'),
    path(polygon(walls, 5), art.linearAt(182, 112, 58, 204, isLit ? ['#F4E6D2', '#B99A94'] : ['#A9BFD9', '#5D7BA3'])),
    path(polygon(roof), art.linearAt(200, 60, 50, 118, isLit ? ['#D9775A', '#8B4A55'] : ['#51739F', '#2F4E7C'])),
    // the chimney
    rect(156, 58, 16, 34, 3, isLit ? '#8B4A55' : '#2F4E7C'),
    window(74),
    window(136),
    // the door
    rect(108, 142, 24, 62, 4, art.linear(isLit ? ['#FFF7E6', '#FFCB7A'] : ['#2F4E7C', '#21395E'])),
    // the ground
    path('M0 204H240V240H0Z', isLit ? '#372F5C' : '#173257'),
    isLit
      ? // light that falls out of the door
        beam(art, 'M108 204H132L158 240H82Z', [204, '#FFDFA6', 0.95], [240, '#FFC67C', 0.15])
      : // the lock's light
        [circle(126, 176, 3.5, '#1BE0B6'), lampGlow(art, 126, 176, 16, 0.7, '#1BE0B6')],
  ];
}

function wake(art) {
  const folds = (x) =>
    [`M${x} 0Q${x} 90 ${x * 0.45} 156V240`, `M${240 - x} 0Q${240 - x} 90 ${240 - x * 0.45} 156V240`].map((d) =>
      path(d, 'none', { stroke: '#D9AE94', 'stroke-width': 2, opacity: 0.5 }),
    );
  return [
    background(art.linear(['#8FC5EA', '#FFE3AE', '#FFC07A'])),
    // the sun
    lampGlow(art, 120, 150, 130, 0.9, '#FFF3CF'),
    circle(120, 150, 42, '#FFFBEF'),
    // the hills
    path('M0 164Q56 140 112 160T240 150V240H0Z', '#E59A6E'),
    path('M0 186Q80 164 150 182T240 174V240H0Z', '#BC6F5E'),
    // the curtains, drawn aside
    path('M0 0H82Q80 96 34 150Q24 166 28 240H0Z', art.linearAt(0, 0, 78, 0, ['#F7E7DA', '#FFFFFF', '#E3BFA8'])),
    path('M240 0H158Q160 96 206 150Q216 166 212 240H240Z', art.linearAt(240, 0, 162, 0, ['#EFD3C0', '#FFFFFF', '#E3BFA8'])),
    folds(22),
    folds(46),
    // the bands that hold them
    rect(14, 150, 30, 10, 5, '#E9A45E'),
    rect(196, 150, 30, 10, 5, '#E9A45E'),
  ];
}

function sleep(art) {
  const stars = [
    [52, 48, 3],
    [84, 86, 2.2],
    [40, 108, 2],
    [208, 128, 2.4],
    [104, 36, 2],
  ];
  return [
    background(art.linear(['#1D1B46', '#3C3880', '#6A5AA8'])),
    lampGlow(art, 160, 74, 96, 0.4, '#D9D4FF'),
    moon(158, 76, 38, art.linearAt(130, 40, 190, 110, ['#FFF9EA', '#F5DDB0'])),
    stars.map(([x, y, radius]) => circle(x, y, radius, '#FFF', { opacity: 0.85 })),
    // the pillow
    rect(24, 132, 92, 50, 23, art.linearAt(116, 132, 24, 182, ['#FFFFFF', '#AFA8DC'])),
    // the blanket
    path('M0 180Q60 146 128 166T240 152V240H0Z', art.linearAt(240, 150, 0, 240, ['#A89BEF', '#5A4CA6'])),
    path('M0 204Q70 176 140 194T240 186V240H0Z', art.linearAt(240, 186, 0, 240, ['#8272D6', '#3E3480'])),
  ];
}

function clean(art) {
  const casement = [
    [22, 26],
    [70, 8],
    [70, 178],
    [22, 158],
  ];
  const pane = [
    [31, 35],
    [61, 23],
    [61, 162],
    [31, 149],
  ];
  return [
    wall(art, ['#BFE9EC', '#6FBCC8', '#2F7F94']),
    // the window, with the sun and a hill
    rect(22, 26, 124, 132, 8, '#FFFFFF'),
    rect(32, 36, 104, 112, 3, art.linear(['#8FD0F2', '#E8F6EC'])),
    lampGlow(art, 106, 64, 60, 0.9, '#FFF3CF'),
    circle(106, 64, 15, '#FFFBEF'),
    path('M32 120Q66 96 98 116T136 108V148H32Z', '#8FC79A'),
    // its open casement
    path(polygon(casement, 5), '#FFFFFF'),
    path(polygon(pane, 2), art.linear(['#D6EEFA', '#8FC4DC'])),
    // the floor
    rect(0, 204, 240, 36, 0, art.linearAt(220, 0, 0, 0, ['#E9C09A', '#9A6F58'])),
    rect(0, 200, 240, 6, 0, '#FFFFFF', { opacity: 0.5 }),
    // the broom
    group(
      { transform: 'rotate(14 180 120)' },
      rect(175, 14, 11, 130, 5.5, art.linear(['#FFD9A6', '#C98A58'], 'h')),
      rect(158, 136, 45, 20, 7, '#E0654F'),
      path('M158 154H203L214 212Q180 222 147 212Z', art.linear(['#FFDC8A', '#E09A3E'])),
      line('M170 164L164 206M181 164V208M192 164L198 206', '#B8722C', 3.5),
    ),
  ];
}

/** A lamp in a window, for scenes that are none of the others. */
const any = (art) => [
  wall(art, ['#5A6FB0', '#34427F', '#181F48']),
  lampGlow(art, 120, 112, 130, 0.75),
  // the window
  rect(52, 40, 136, 148, 14, '#F3E9E0'),
  rect(64, 52, 112, 124, 5, art.linear([LIGHT, '#FFD08A', '#FFA95E'])),
  // the lamp and its light
  line('M120 52V88', '#8A4B3E', 4),
  path('M92 118A28 30 0 0 1 148 118Z', '#D9775A'),
  ellipse(120, 118, 26, 5, '#FFFFFF'),
  beam(art, 'M96 121H144L164 176H76Z', [121, '#FFFFFF', 0.8], [176, '#FFFFFF', 0.05]),
  // the sill
  rect(38, 182, 164, 16, 8, art.linearAt(202, 0, 38, 0, ['#FFFFFF', '#C4B4C0'])),
];

export const home = {
  'leave-home': (art) => house(art, false),
  'come-home': (art) => house(art, true),
  wake,
  sleep,
  clean,
  any,
};
