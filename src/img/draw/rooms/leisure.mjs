// Where people train and enjoy themselves.
import { rect, circle, ellipse, path, line, polygon, fading } from '../kit.mjs';
import { ROOM_WIDTH, wall, floor, wallAndFloor, softGlow, floorShadow, litBox, film } from '../room-parts.mjs';

const dumbbell = (art, x) => [
  // the bar, then the weights from left to right
  rect(x + 18, 336, 36, 8, 4, '#C9D6DA'),
  litBox(art, x, 322, 12, 36, 5, ['#F7B48E', '#9C5444']),
  litBox(art, x + 12, 327, 9, 26, 4, ['#D98A68', '#7E4237']),
  litBox(art, x + 51, 327, 9, 26, 4, ['#D98A68', '#7E4237']),
  litBox(art, x + 60, 322, 12, 36, 5, ['#F7B48E', '#9C5444']),
];

const glassColors = {
  green: ['#7FA88E', '#2F5A4C'],
  red: ['#E07C5C', '#8C3A34'],
  blue: ['#8FB3C4', '#3B5A70'],
  amber: ['#F0A94E', '#A0592C'],
};

/** A bottle that stands on `(x, y)`. */
function bottle(art, x, y, width, height, color) {
  const left = x - width / 2;
  const right = x + width / 2;
  const neck = width * 0.16;
  const neckFoot = y - height * 0.7;
  const bend = y - height * 0.62;
  const shoulder = y - height * 0.46;
  const rightSide = `V${neckFoot}Q${right} ${bend} ${right} ${shoulder}V${y - 4}Q${right} ${y} ${right - 4} ${y}`;
  const leftSide = `H${left + 4}Q${left} ${y} ${left} ${y - 4}V${shoulder}Q${left} ${bend} ${x - neck} ${neckFoot}Z`;
  return path(`M${x - neck} ${y - height}H${x + neck}${rightSide}${leftSide}`, art.linearAt(left, 0, right, 0, glassColors[color]));
}

/** A bench of the sauna, with the boards of its front. */
const bench = (art, x, y) => [
  rect(x + 14, y + 14, 500, 78, 0, art.linearAt(x, y, 750, y + 80, ['#7C5236', '#2E1C14'])),
  [0, 1, 2].map((i) => rect(x + 14, y + 26 + i * 20, 500, 11, 3, art.linearAt(x, 0, 750, 0, ['#E8B27E', '#7C5038']))),
  litBox(art, x, y, 500, 17, 6, ['#FFE0B4', '#A8744B']),
];

export const leisureRooms = {
  gym(art) {
    wallAndFloor(art, 'bathroom', 312);
    // a tube of light on the wall
    art.add(softGlow(art, 420, 172, 260, 0.8), rect(413, 84, 14, 170, 7, '#FFF6E2'));
    // the treadmill: its base and belt, its post, its handrail
    art.add(
      floorShadow(art, 620, 368, 360, 0.6, 12),
      path('M478 340H800V364H486Q474 364 474 352T478 340Z', art.linearAt(478, 340, 760, 364, ['#EEF3F4', '#8199A0'])),
      rect(500, 333, 300, 10, 5, '#142A32'),
      path('M498 344L528 186H548L522 344Z', art.linearAt(498, 0, 548, 0, ['#FFFFFF', '#7F979E'])),
      line('M538 214H634Q648 214 652 226L656 238', '#16303A', 11),
      line('M538 214H634', '#FFFFFF', 2.5, { opacity: 0.3, transform: 'translate(0 -3)' }),
    );
    // its display
    const display = [
      [520, 138],
      [586, 150],
      [578, 196],
      [510, 184],
    ];
    art.add(path(polygon(display, 10), art.linearAt(520, 138, 580, 196, ['#2F4A55', '#0F2229'])), line('M532 164L566 170', '#7FE3CF', 6));
    // two dumbbells: one lies across, of the other one sees the end
    art.add(
      floorShadow(art, 404, 358, 130, 0.5, 7),
      dumbbell(art, 352),
      circle(446, 341, 18, art.linearAt(432, 326, 460, 358, ['#F7B48E', '#9C5444'])),
      circle(446, 341, 8, '#7E4237'),
    );
  },

  cinema(art) {
    wall(art, '#5B4A86', '#382C5E', '#1A1534');
    floor(art, '#3A2D60', '#120E24', 306);
    // the screen, and its light on the floor
    art.add(
      softGlow(art, 530, 170, 330, 0.6, '#F3A6A0'),
      rect(374, 64, 320, 186, 8, '#120E24'),
      film(art, 380, 70, 308, 174, 4),
      path('M380 306H700L790 420H250Z', art.linearAt(0, 306, 0, 420, fading('#F3B0A0', 0.3))),
    );
    // the back of a deep armchair, its upper edge in the light of the film
    const cloth = (edge, top, bottom) =>
      art.linearAt(0, top, 0, bottom, [
        [0, edge],
        [0.16, '#8A5A86'],
        [0.6, '#3C2C62'],
        [1, '#1C1538'],
      ]);
    art.add(
      floorShadow(art, 630, 412, 330, 0.7, 14),
      rect(540, 214, 184, 200, 50, cloth('#F7B9A4', 214, 400)),
      rect(504, 290, 58, 130, 28, cloth('#E9A6A0', 290, 420)),
      rect(702, 290, 58, 130, 28, cloth('#E9A6A0', 290, 420)),
    );
    // a small table with a bag of popcorn
    art.add(
      floorShadow(art, 434, 386, 110, 0.5, 8),
      litBox(art, 392, 316, 84, 10, 5, ['#F0B49E', '#6A4A78']),
      rect(428, 326, 10, 58, 0, '#2B2148'),
      ellipse(433, 384, 28, 5, '#1A1434'),
      path('M412 278H456L450 316H418Z', art.linear(['#FFF3E2', '#C98E94'], 'h')),
      path('M424 278H432L431 316H426ZM440 278H448L443 316H438Z', '#D9605E', { opacity: 0.8 }),
    );
    for (const [x, y, radius] of [
      [416, 274, 8],
      [428, 268, 9],
      [441, 269, 9],
      [452, 275, 7],
      [434, 276, 8],
    ])
      art.add(circle(x, y, radius, '#FFF1CF'));
  },

  bar(art) {
    wallAndFloor(art, 'hall', 322);
    // the lit shelves
    art.add(
      softGlow(art, 590, 150, 310, 0.7),
      rect(412, 62, 400, 176, 12, '#2E1D1B'),
      rect(
        422,
        72,
        400,
        156,
        5,
        art.linear([
          [0, '#FFE0AC'],
          [0.46, '#D98A5C'],
          [0.5, '#FFE0AC'],
          [1, '#B86A48'],
        ]),
      ),
    );
    art.add(
      bottle(art, 448, 146, 22, 60, 'green'),
      bottle(art, 480, 146, 28, 50, 'amber'),
      bottle(art, 514, 146, 20, 62, 'red'),
      bottle(art, 550, 146, 26, 56, 'blue'),
      bottle(art, 584, 146, 22, 62, 'green'),
      bottle(art, 618, 146, 28, 48, 'red'),
    );
    art.add(rect(422, 146, 330, 8, 0, '#3A2421'));
    art.add(
      bottle(art, 450, 228, 24, 58, 'blue'),
      bottle(art, 484, 228, 24, 58, 'red'),
      bottle(art, 518, 228, 24, 58, 'green'),
      bottle(art, 664, 228, 24, 58, 'amber'),
      bottle(art, 700, 228, 24, 58, 'green'),
      bottle(art, 732, 228, 24, 58, 'blue'),
    );
    // three wine glasses
    for (const x of [562, 594, 626])
      art.add(
        path(
          `M${x - 11} 190H${x + 11}Q${x + 11} 210 ${x + 2} 212V225H${x + 9}V228H${x - 9}V225H${x - 2}V212Q${x - 11} 210 ${x - 11} 190Z`,
          '#FFF8EA',
          { opacity: 0.8 },
        ),
      );
    // the counter
    art.add(
      floorShadow(art, 600, 382, 430, 0.6, 13),
      rect(404, 262, 400, 116, 6, art.linearAt(420, 262, 750, 378, ['#8FA39A', '#34494A'])),
      litBox(art, 384, 246, 430, 18, 7, ['#FFE6C4', '#B07A58']),
      rect(404, 264, 400, 7, 0, '#1A1211', { opacity: 0.35 }),
    );
    // two stools
    for (const x of [478, 626])
      art.add(
        line(`M${x - 22} 300L${x - 32} 388M${x + 22} 300L${x + 32} 388M${x - 28} 352H${x + 28}`, '#2A1A18', 6),
        litBox(art, x - 38, 284, 76, 20, 10, ['#FFC59A', '#A85A44']),
      );
  },

  sauna(art) {
    wallAndFloor(art, 'study', 330);
    // the boards of the wall
    for (let y = 46; y < 330; y += 47) art.add(rect(0, y, ROOM_WIDTH, 2.5, 0, '#1E120C', { opacity: 0.22 }));
    art.add(softGlow(art, 440, 262, 280, 0.85), bench(art, 584, 186), floorShadow(art, 640, 372, 300, 0.6, 12), bench(art, 500, 276));
    // the lantern
    art.add(
      floorShadow(art, 440, 364, 100, 0.5, 8),
      line('M420 246Q420 220 440 220T460 246', '#20130D', 5),
      rect(404, 244, 72, 12, 5, '#2A1A12'),
      rect(411, 256, 58, 94, 3, art.linear(['#FFE9BC', '#FFF8E8', '#FFC470'])),
      line('M411 256V350M440 256V350M469 256V350', '#2A1A12', 5),
      rect(404, 348, 72, 13, 5, '#2A1A12'),
    );
    // the ladle and the bucket
    art.add(
      line('M664 236L704 196', '#F6D3A2', 7),
      path('M614 226H684L676 276H622Z', art.linearAt(614, 226, 684, 276, ['#F3C48E', '#8A5838'])),
      ellipse(649, 226, 35, 7, '#4A2E1E'),
      line('M619 242H680M621 262H677', '#3A241A', 4, { opacity: 0.7 }),
      line('M614 226Q649 172 684 226', '#3A241A', 4),
    );
  },
};
