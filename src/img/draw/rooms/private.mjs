// Where people sleep, dress and wash.
import { rect, circle, path, line } from '../kit.mjs';
import { star } from '../sky-parts.mjs';
import {
  BRIGHT_LAMPLIGHT,
  wall,
  floor,
  wallAndFloor,
  softGlow,
  lightFromShade,
  floorShadow,
  windowLight,
  hangingLamp,
  litBox,
  tableLamp,
  sprig,
  WALL_COLORS,
  FLOOR_COLORS,
} from '../room-parts.mjs';

/** A piece of clothing that hangs from the rail of the wardrobe. */
function coat(art, x, width, length, lit, dark) {
  const left = x - width / 2;
  const right = x + width / 2;
  const hem = 124 + length;
  const shape = `M${x - 9} 124H${x + 9}Q${right} 132 ${right} 150V${hem}Q${x} ${hem + 6} ${left} ${hem}V150Q${left} 132 ${x - 9} 124Z`;
  return [
    line(`M${x} 113V126`, '#4A3044', 3),
    path(shape, art.linearAt(left, 124, right, hem, [lit, dark])),
    rect(x - width * 0.22, 140, width * 0.44, length * 0.62, width * 0.2, '#FFFFFF', { opacity: 0.2 }),
  ];
}

/** One arch of the wooden rainbow. */
function arch(radius, color) {
  const shoulder = 346 - radius * 0.35;
  const inner = radius - 9;
  const outside = `M${344 - radius} 346V${shoulder}A${radius} ${radius} 0 0 1 ${344 + radius} ${shoulder}V346`;
  const inside = `H${344 + radius - 9}V${shoulder}A${inner} ${inner} 0 0 0 ${344 - radius + 9} ${shoulder}V346Z`;
  return path(outside + inside, color);
}

export const privateRooms = {
  bedroom(art) {
    wall(art, ...WALL_COLORS.bedroom);
    art.add(windowLight(150, 84, 76, 160, '#AFC4FF', 0.12));
    floor(art, ...FLOOR_COLORS.bedroom);
    art.add(
      softGlow(art, 420, 160, 250, 0.8),
      lightFromShade(art, 420, 160, 150, 190, 0.6),
      hangingLamp(art, 420, 160, 38, '#FFE3BE', '#C08A6A'),
    );
    // the headboard and its seams
    art.add(
      floorShadow(art, 610, 358, 380, 0.6, 14),
      rect(470, 142, 340, 170, 44, art.linearAt(480, 142, 760, 312, ['#E0A9A6', '#74557E'])),
    );
    for (const x of [556, 642]) art.add(line(`M${x} 150V240`, '#4A3356', 2.5, { opacity: 0.35 }));
    // two pillows
    art.add(
      rect(498, 206, 128, 66, 26, art.linearAt(500, 206, 620, 272, ['#FFF7EC', '#CDB9CF'])),
      rect(640, 206, 128, 66, 26, art.linearAt(640, 206, 760, 272, ['#E9DCE8', '#A896B8'])),
    );
    // the sheet and the blanket
    art.add(
      path('M452 290Q452 254 488 254H760V352H452Z', art.linearAt(460, 254, 740, 352, ['#FBE6DC', '#9C86B2'])),
      path('M452 306Q540 276 620 298T760 290V352H452Z', art.linearAt(452, 290, 740, 352, ['#F0A88A', '#7A4F78'])),
    );
    // the bedside table with its handle, and two books on it
    art.add(
      floorShadow(art, 414, 340, 100, 0.5, 9),
      rect(376, 268, 76, 70, 12, art.linearAt(452, 268, 376, 338, ['#C99384', '#6A4A60'])),
      rect(396, 294, 36, 5, 2.5, '#2C2138', { opacity: 0.5 }),
      rect(392, 256, 46, 7, 2.5, '#F7E4CC'),
      rect(396, 249, 36, 7, 2.5, '#8C9FD0'),
    );
  },

  guest(art) {
    wallAndFloor(art, 'bedroom', 300);
    art.add(windowLight(150, 84, 76, 150, '#AFC4FF', 0.1));
    // a lamp on a stool
    art.add(
      tableLamp(art, 408, 254, 0.6),
      floorShadow(art, 408, 350, 110, 0.5, 8),
      line('M392 270L384 348M424 270L432 348', '#4A3344', 6),
      rect(366, 254, 84, 16, 8, art.linearAt(408, 254, 366, 270, ['#F3C9A4', '#9A6A6C'])),
    );
    // the bedstead
    art.add(
      floorShadow(art, 620, 366, 330, 0.55, 13),
      litBox(art, 470, 176, 22, 186, 11, ['#F3C9A4', '#8C5C5C']),
      litBox(art, 480, 318, 330, 32, 8, ['#D9A183', '#6E4A5C']),
    );
    // mattress, pillow, blanket and its folded edge
    art.add(
      litBox(art, 492, 270, 320, 56, 18, ['#FFFFFF', '#B9AECB']),
      litBox(art, 500, 232, 106, 54, 25, ['#FFFFFF', '#CFC4DC']),
      path('M612 262H800V334H612Q596 334 596 318V278Q596 262 612 262Z', art.linearAt(600, 262, 760, 334, ['#9CCFC0', '#4A7C84'])),
      path('M596 278Q596 262 612 262H636V334H612Q596 334 596 318Z', '#FFFFFF', { opacity: 0.34 }),
    );
    // two folded towels
    art.add(rect(654, 246, 82, 17, 8, '#F7B48E'), rect(658, 230, 74, 17, 8, '#FFF3E2'), rect(666, 230, 8, 17, 0, '#E08A68'));
  },

  children(art) {
    wall(art, ...WALL_COLORS.children);
    // hills painted on the wall
    art.add(path('M0 214Q140 160 290 208T560 196T750 176V420H0Z', '#FFFFFF', { opacity: 0.05 }));
    floor(art, ...FLOOR_COLORS.children, 306);
    for (const [x, y, radius, opacity] of [
      [360, 96, 11, 0.75],
      [310, 190, 8, 0.4],
      [226, 206, 6, 0.3],
      [704, 176, 8, 0.5],
    ])
      art.add(star(x, y, radius, BRIGHT_LAMPLIGHT, 0.2, { opacity }));
    // a lamp like a cloud
    art.add(
      softGlow(art, 540, 124, 250, 0.85),
      line('M540 0V84', '#141A3A', 2.5, { opacity: 0.6 }),
      path('M478 156A33 33 0 0 1 484 92A48 48 0 0 1 574 80A39 39 0 0 1 604 156Z', art.linear(['#FFFFFF', '#FFDFA8'])),
    );
    // the bed: frame, headboard, mattress, blanket, pillow
    art.add(
      floorShadow(art, 610, 366, 400, 0.55, 13),
      rect(420, 312, 380, 50, 12, art.linearAt(520, 312, 760, 362, ['#FFE2BE', '#B07F67'])),
      rect(414, 236, 18, 128, 9, art.linear(['#FFE9CB', '#C3937A'], 'l')),
      rect(440, 266, 340, 56, 20, '#D9E0F8'),
      path('M548 264H800V326H548Q534 326 534 312V278Q534 264 548 264Z', art.linearAt(540, 264, 760, 326, ['#FFB592', '#B05C7A'])),
      rect(446, 236, 96, 52, 24, art.linearAt(450, 236, 540, 288, ['#FFFFFF', '#BFC9EE'])),
    );
    // dots on the blanket
    for (const [x, y] of [
      [576, 288],
      [622, 302],
      [664, 284],
      [712, 300],
    ])
      art.add(circle(x, y, 6, '#FFF0DA', { opacity: 0.75 }));
    // a wooden rainbow
    art.add(floorShadow(art, 344, 348, 110, 0.45, 8), arch(46, '#F2916E'), arch(34, '#F8C56B'), arch(22, '#8CC7B4'));
  },

  dressing(art) {
    wallAndFloor(art, 'bedroom', 322);
    // the wardrobe, lit from within, and its rail
    art.add(
      softGlow(art, 590, 150, 300, 0.7),
      litBox(art, 428, 64, 400, 292, 12, ['#B98E86', '#5E4260']),
      rect(
        442,
        78,
        400,
        262,
        5,
        art.linear([
          [0, '#FFE9C4'],
          [0.3, '#E0A684'],
          [1, '#7A506A'],
        ]),
      ),
      rect(442, 78, 400, 8, 4, '#FFFBF0'),
      floorShadow(art, 600, 360, 360, 0.5, 10),
      rect(442, 110, 320, 6, 3, '#4A3044'),
    );
    art.add(
      coat(art, 474, 46, 168, '#F7B48E', '#A8584C'),
      coat(art, 524, 48, 128, '#FFF3E2', '#C9A79C'),
      coat(art, 574, 46, 176, '#7FA6B8', '#3B5570'),
      coat(art, 622, 44, 120, '#F8CE7C', '#B97A4A'),
      coat(art, 670, 48, 156, '#9C8BC8', '#4D3F78'),
      coat(art, 722, 48, 130, '#8FBBA6', '#466E68'),
    );
    // two boxes, the first with a lid
    art.add(
      litBox(art, 462, 302, 62, 38, 6, ['#FFE6CC', '#B58C9A']),
      rect(462, 302, 62, 10, 4, '#E08A68'),
      litBox(art, 532, 314, 50, 26, 6, ['#8FB3C4', '#4D5F84']),
    );
    // a stool
    art.add(
      floorShadow(art, 668, 376, 150, 0.55, 9),
      line('M634 328L626 372M702 328L710 372', '#3A2840', 8),
      litBox(art, 610, 300, 116, 36, 18, ['#FFD9BC', '#B8707C']),
    );
  },

  bathroom(art) {
    wall(art, ...WALL_COLORS.bathroom);
    let tiles = '';
    for (let row = 1; row < 6; row++) tiles += `M0 ${row * 60 - 8}H750`;
    for (let column = 1; column < 13; column++) tiles += `M${column * 60} 0V316`;
    art.add(line(tiles, '#FFFFFF', 1.5, { opacity: 0.05 }));
    floor(art, ...FLOOR_COLORS.bathroom, 330);
    // the mirror in its ring of light
    art.add(
      softGlow(art, 524, 160, 270, 0.78),
      circle(524, 160, 92, '#FFF3DC'),
      circle(524, 160, 83, art.linearAt(574, 82, 464, 242, ['#D3ECEB', '#4A8089'])),
      path('M464 216L573 93L596 114L487 234Z', '#FFFFFF', { opacity: 0.16 }),
    );
    // the cupboard below the basin, its top, and the shadow between them
    art.add(
      floorShadow(art, 600, 372, 420, 0.5, 13),
      rect(396, 284, 390, 74, 10, art.linearAt(520, 284, 750, 358, ['#D8A478', '#7D5238'])),
      rect(380, 268, 420, 18, 7, art.linearAt(520, 268, 760, 286, ['#FFFFFF', '#BFD0CF'])),
      rect(396, 286, 390, 6, 0, '#20120A', { opacity: 0.28 }),
    );
    // the basin and its tap
    art.add(
      path('M448 228H602Q598 268 562 268H488Q452 268 448 228Z', art.linearAt(502, 228, 602, 268, ['#FFFFFF', '#B4CACC'])),
      line('M525 228V206C525 190 556 190 556 204', '#F0C98C', 8),
    );
    // a bottle of soap, and a vase
    art.add(
      rect(406, 226, 28, 42, 10, art.linearAt(434, 226, 406, 268, ['#F0AE84', '#9A5B43'])),
      rect(414, 214, 12, 12, 3, '#1E3A40'),
      rect(648, 222, 34, 46, 8, art.linearAt(648, 222, 682, 268, ['#DDEBE6', '#7E9E9F'])),
      sprig(665, 226, 62, '#9CCBAA', '#4E8069'),
    );
  },
};
