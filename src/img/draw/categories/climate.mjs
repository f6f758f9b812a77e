// Air conditioners, floor heating and fresh air.
import { circle, ellipse, group, line, path, rect } from '../kit.mjs';
import { beam } from '../light.mjs';
import { WALL_COLORS, ROOM_WIDTH, litBox, wallAndFloor, softGlow, deviceInRoom, sofa, wall } from '../room-parts.mjs';

function airConditioner(art) {
  const toTheRight = { transform: 'translate(54 0)' };
  /** Cold air that widens as it sinks. */
  function coldAir(size, opacity) {
    const outline =
      `M${470 - 90 * size} 150C${470 - 96 * size} 220 ${440 - 170 * size} 270 ${420 - 210 * size} 330` +
      `H${420 + 150 * size}C${450 + 130 * size} 270 ${470 + 92 * size} 220 ${470 + 90 * size} 150Z`;
    return group(toTheRight, beam(art, outline, [150, '#E6F5FF', opacity], [330, '#BFE4FF', 0]));
  }
  const sofaColors = [['#AFC0EE', '#56669E'], '#3C4A82', ['#C9D6F8', '#7484C0'], ['#A3B2E6', '#5B6CAE'], ['#BCCBF4', '#5F70AC']];
  wallAndFloor(art, 'children', 300);
  art.add(
    softGlow(art, 524, 130, 300, 0.6, '#BFE4FF'),
    coldAir(1, 0.4),
    coldAir(0.72, 0.4),
    coldAir(0.44, 0.44),
    sofa(art, sofaColors),
    // the air conditioner: body, lower edge, outlet, light
    group(
      toTheRight,
      rect(356, 86, 228, 78, 22, art.linearAt(356, 86, 584, 164, ['#FFFFFF', '#C6D0E6'])),
      path('M356 140H584V142A22 22 0 0 1 562 164H378A22 22 0 0 1 356 142Z', '#93A2C6', { opacity: 0.6 }),
      rect(378, 148, 184, 9, 4.5, '#27345E'),
      circle(552, 112, 5, '#2F86FF'),
    ),
  );
}

function floorHeating(art) {
  const pipe = 'M352 340H590A25 16 0 0 0 590 308H384A22 14 0 0 1 384 280H578A19 12 0 0 0 578 256H410A16 11 0 0 1 410 234H566';
  // The gaps between the boards run towards one point.
  const gaps = [-1500, -1060, -700, -400, -130, 110, 340, 570, 800, 1050].map((x) => `M${Math.round((x - 470) * 0.32 + 470)} 148L${x} 420`);
  const slipper = (x, y) =>
    group(
      { transform: `translate(${x} ${y}) rotate(-12)` },
      ellipse(0, 4, 25, 10, '#3A241A', { opacity: 0.3 }),
      ellipse(0, 0, 25, 10, '#F3E4D0'),
      path('M-2 -9.900A25 10 0 0 1 -2 9.900Q7 0 -2 -9.900Z', '#5E8479'),
    );
  wall(art, ...WALL_COLORS.study);
  art.add(
    // the skirting board and the floor
    rect(0, 132, ROOM_WIDTH, 16, 0, art.linearAt(700, 0, 40, 0, ['#F0D2AC', '#4A3426'])),
    rect(0, 148, ROOM_WIDTH, 272, 0, art.linearAt(640, 148, 60, 420, ['#C98F5E', '#7C5036', '#2C1B13'])),
    // the pipe glows through the boards
    ellipse(
      474,
      290,
      320,
      140,
      art.radial([
        ['#FFB25E', 0.8],
        ['#FF8E3C', 0.3],
        ['#FF8E3C', 0],
      ]),
    ),
    line(pipe, '#FF9A4A', 20, { opacity: 0.4 }),
    line(pipe, '#FFD79A', 9, { opacity: 0.85 }),
    line(gaps.join(''), '#4A2818', 2.5, { opacity: 0.5 }),
    // the carpet and its stripes
    path('M622 230H800V392H740Z', art.linearAt(622, 230, 760, 392, ['#FFF0DE', '#B08C84'])),
    path('M634 246H800V258H643ZM719 364H800V378H729Z', '#D9775A', { opacity: 0.75 }),
    slipper(698, 276),
    slipper(712, 304),
  );
}

function freshAir(art) {
  const tree = (x, height, color) => [
    rect(x - 3, 250 - height * 0.3, 6, 50, 0, '#3A4A44'),
    ellipse(x, 250 - height * 0.62, height * 0.34, height * 0.52, color),
  ];
  /** Air that widens as it sinks. */
  const breath = (size, fill) =>
    path(
      `M${424 - 52 * size} 146C${424 - 52 * size} 240 ${424 - 84 * size} 290 ${424 - 112 * size} 336` +
        `H${424 + 112 * size}C${424 + 84 * size} 290 ${424 + 52 * size} 240 ${424 + 52 * size} 146Z`,
      fill,
      { opacity: 0.26 },
    );
  wallAndFloor(art, 'bathroom', 330);
  const window = [
    rect(536, 70, 330, 228, 8, '#E4F1EF'),
    rect(548, 82, 318, 204, 3, art.linear(['#6FA3C8', '#BFD9D4', '#FFE3B4'])),
    group(
      art.clip('<rect x="548" y="82" width="318" height="204" rx="3"/>'),
      path('M540 256Q600 232 660 248T860 236V300H540Z', '#7FA98C'),
      tree(588, 80, '#4F8A76'),
      tree(640, 112, '#3E7568'),
      tree(706, 92, '#5B967C'),
      tree(756, 120, '#346458'),
    ),
    rect(668, 76, 9, 216, 0, '#E4F1EF'),
    litBox(art, 524, 294, 330, 13, 5, ['#FFFFFF', '#A9C9C8']),
  ];
  const air = art.linearAt(0, 190, 0, 336, [
    ['#FFFFFF', 0.8],
    ['#D6FFF6', 0],
  ]);
  const device = [
    breath(1, air),
    breath(0.72, air),
    breath(0.44, air),
    line('M396 214C396 252 384 276 374 304M424 214V312M452 214C452 252 464 276 474 304', air, 7),
    deviceInRoom(art, 'fresh-air', 334, 42, 0.75),
  ];
  // All of it stands far enough to the right for the name that a square card writes on the wall.
  art.add(group({ transform: 'translate(84 8)' }, window, device));
}

export const climate = { 'air-conditioner': airConditioner, 'floor-heating': floorHeating, 'fresh-air': freshAir };
