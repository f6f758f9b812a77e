// Where people work and keep things.
import { rect, circle, ellipse, path, line, group } from '../kit.mjs';
import { BRIGHT_LAMPLIGHT, wallAndFloor, softGlow, lightFromShade, floorShadow, litBox, cagedBulb } from '../room-parts.mjs';

/** A carton with its tape, standing on `(x, y)`. */
const carton = (art, x, y, width, height, colors = ['#EDB98A', '#9A6A4C']) => [
  litBox(art, x, y - height, width, height, 4, colors),
  rect(x + width / 2 - 7, y - height, 14, height * 0.42, 0, '#FFF0DA', { opacity: 0.55 }),
];

/** A jar on the middle shelf of the store, with its lid. */
const jar = (art, x, color) => [
  rect(x, 204, 28, 42, 7, art.linearAt(x, 204, x + 28, 246, [color, '#7A5648'])),
  rect(x + 3, 196, 22, 9, 3, '#3A2E30'),
];

const officeChair = (art, x) => [
  rect(x - 6, 300, 12, 56, 0, '#20150F'),
  line(`M${x - 30} 364L${x} 350L${x + 30} 364`, '#20150F', 7),
  rect(x - 44, 196, 88, 110, 26, art.linearAt(x - 44, 196, x + 44, 306, ['#9DBDB4', '#3E5A5A'])),
];

/** A copper pipe that catches the light. */
const pipe = (art, d) => [line(d, art.linearAt(500, 0, 780, 0, ['#E59A74', '#9C5840']), 15), line(d, '#FFE0C4', 3, { opacity: 0.5 })];

export const workRooms = {
  study(art) {
    wallAndFloor(art, 'study', 322);
    // evening light that comes through a blind
    for (let i = 0; i < 7; i++) {
      const left = 170 - i * 7;
      const right = 352 - i * 7;
      const down = i * 24;
      art.add(path(`M${left} ${92 + down}L${right} ${70 + down}V${81 + down}L${left} ${103 + down}Z`, '#FFC08A', { opacity: 0.075 }));
    }
    art.add(softGlow(art, 560, 186, 260, 0.8), lightFromShade(art, 556, 190, 170, 120, 0.6));
    // the desk: its top, leg and drawer, and the lamplight on it
    art.add(
      floorShadow(art, 600, 380, 420, 0.5, 12),
      rect(374, 266, 440, 18, 6, art.linearAt(540, 266, 770, 284, ['#FFDDB0', '#A8744B'])),
      rect(398, 284, 15, 96, 4, '#6B4630'),
      rect(594, 284, 180, 62, 5, art.linearAt(594, 284, 770, 346, ['#C48D60', '#704A34'])),
      rect(660, 310, 40, 5, 2.5, '#F7E0BE', { opacity: 0.7 }),
      ellipse(546, 268, 120, 6, '#FFF6E0', { opacity: 0.75 }),
    );
    // the desk lamp: arm, joint, foot, lampshade
    art.add(
      line('M668 262L684 200L622 156', '#17110E', 7),
      circle(684, 200, 7, '#17110E'),
      rect(636, 256, 64, 10, 5, '#17110E'),
      group(
        'transform="rotate(24 600 150)"',
        path('M560 194L580 146Q584 136 594 136H610Q620 136 624 146L644 194Z', art.linear(['#FFD09C', '#C0704A'], 'h')),
        ellipse(602, 194, 42, 7, BRIGHT_LAMPLIGHT),
      ),
    );
    // books, each with a band on its back
    let x = 414;
    for (const [color, width, height] of [
      ['#D9775A', 22, 62],
      ['#F1E0C2', 16, 70],
      ['#5E8479', 24, 56],
      ['#E7AE5C', 18, 66],
    ]) {
      art.add(rect(x, 266 - height, width, height, 3.5, color), rect(x, 266 - height + 10, width, 4, 0, '#FFF', { opacity: 0.28 }));
      x += width + 2;
    }
    // a cup
    art.add(
      rect(524, 242, 32, 22, 5, '#F7EBD8'),
      path('M556 246Q568 246 568 253T556 260', 'none', { stroke: '#F7EBD8', 'stroke-width': 4 }),
    );
  },

  meeting(art) {
    wallAndFloor(art, 'study', 316);
    // the long lamp
    art.add(
      softGlow(art, 500, 150, 230, 0.6),
      softGlow(art, 620, 150, 230, 0.6),
      lightFromShade(art, 566, 146, 260, 170, 0.5),
      line('M444 0V124M690 0V124', '#0B0D16', 2.5, { opacity: 0.6 }),
      litBox(art, 412, 122, 310, 18, 9, ['#F6C79A', '#A5694A']),
      rect(422, 135, 290, 7, 3.5, BRIGHT_LAMPLIGHT),
    );
    // two chairs behind the table: its top and leg, and the lamplight on it
    art.add(
      floorShadow(art, 600, 372, 400, 0.55, 12),
      officeChair(art, 500),
      officeChair(art, 638),
      litBox(art, 384, 262, 440, 18, 7, ['#FFE2BA', '#A8744B']),
      path('M416 280H442L430 372H414Z', '#5A3C2A'),
      ellipse(560, 264, 150, 5, '#FFF6E0', { opacity: 0.7 }),
    );
    // a laptop and a cup
    art.add(
      path('M448 262L460 216Q462 210 468 210H532Q538 210 536 216L526 262Z', art.linearAt(448, 210, 536, 262, ['#F4F0EA', '#A89C94'])),
      rect(430, 257, 98, 6, 3, '#D9D0C8'),
      litBox(art, 576, 238, 24, 25, 5, ['#F7EBD8', '#C99E7A']),
    );
  },

  garage(art) {
    wallAndFloor(art, 'living', 318);
    art.add(cagedBulb(art, 424, 170));
    // a shelf with three boxes
    art.add(
      litBox(art, 500, 116, 300, 10, 5, ['#F0C596', '#8C6A54']),
      litBox(art, 516, 80, 54, 36, 5, ['#E58F6C', '#9C5444']),
      litBox(art, 578, 90, 34, 26, 5, ['#F8CE7C', '#A87A44']),
      litBox(art, 620, 76, 70, 40, 5, ['#8FB3B0', '#4A6A72']),
    );
    // the car: tyres
    art.add(floorShadow(art, 650, 372, 400, 0.7, 15), rect(504, 318, 52, 52, 12, '#10141C'), rect(744, 318, 52, 52, 12, '#10141C'));
    // its roof and rear window
    art.add(
      path('M524 232L556 158Q562 144 580 144H720Q738 144 744 158L776 232Z', art.linearAt(540, 150, 750, 232, ['#F6E3C8', '#9C8478'])),
      path('M548 226L574 168Q577 160 588 160H712Q723 160 726 168L752 226Z', art.linearAt(560, 160, 740, 226, ['#5B7690', '#26323F'])),
      path('M560 226L588 164H622L590 226Z', '#FFFFFF', { opacity: 0.2 }),
    );
    // its body, bumper, lights and number plate
    art.add(
      path(
        'M492 252Q492 226 520 224H780Q808 226 808 252V332Q808 346 794 346H506Q492 346 492 332Z',
        art.linearAt(500, 224, 760, 346, ['#FBEBD2', '#8E7468']),
      ),
      rect(492, 306, 316, 40, 14, art.linearAt(492, 306, 750, 346, ['#8E7C74', '#3A3238'])),
      rect(506, 246, 52, 24, 12, art.linearAt(506, 246, 558, 270, ['#F08E6C', '#9A4438'])),
      rect(742, 246, 52, 24, 12, '#9A4438'),
      rect(606, 264, 88, 26, 6, '#FFF8EC'),
      rect(590, 246, 120, 4, 2, '#7C665C', { opacity: 0.5 }),
    );
  },

  store(art) {
    wallAndFloor(art, 'living', 318);
    art.add(cagedBulb(art, 414, 170), floorShadow(art, 630, 366, 330, 0.55, 12));
    // three shelves
    for (const y of [154, 246, 338]) art.add(litBox(art, 486, y, 330, 11, 3, ['#F0C596', '#7C5A48']));
    art.add(carton(art, 508, 154, 74, 50), carton(art, 590, 154, 54, 36, ['#D98F6C', '#8C4E3E']), carton(art, 654, 154, 90, 62));
    art.add(
      carton(art, 508, 246, 96, 64, ['#9DB8BC', '#4E6A78']),
      jar(art, 622, '#F8CE7C'),
      jar(art, 658, '#F3A27C'),
      jar(art, 694, '#B9CF9A'),
    );
    art.add(
      carton(art, 508, 338, 66, 50, ['#F3D7AE', '#A27C5C']),
      carton(art, 586, 338, 104, 68),
      carton(art, 702, 338, 80, 46, ['#D98F6C', '#8C4E3E']),
    );
    // the posts of the shelves
    for (const x of [486, 740]) art.add(rect(x, 84, 10, 282, 3, art.linearAt(x, 0, x + 10, 0, ['#7C8A98', '#2B3440'])));
  },

  'machine-room'(art) {
    wallAndFloor(art, 'living', 318);
    art.add(cagedBulb(art, 418, 168));
    art.add(
      pipe(art, 'M560 130V70Q560 44 586 44H780'),
      pipe(art, 'M624 130V104Q624 84 644 84H780'),
      pipe(art, 'M662 300H700Q716 300 716 316V330'),
    );
    // the boiler: feet, body and two bands
    art.add(
      floorShadow(art, 600, 368, 260, 0.6, 12),
      rect(520, 350, 14, 18, 3, '#1B222C'),
      rect(648, 350, 14, 18, 3, '#1B222C'),
      rect(
        500,
        122,
        182,
        234,
        44,
        art.linearAt(500, 0, 682, 0, [
          [0, '#C9D3DE'],
          [0.25, '#F6F8FA'],
          [1, '#5F7080'],
        ]),
      ),
      rect(500, 180, 182, 6, 0, '#3B4957', { opacity: 0.25 }),
      rect(500, 300, 182, 6, 0, '#3B4957', { opacity: 0.25 }),
    );
    // its gauge
    art.add(
      circle(590, 238, 35, '#46566A'),
      circle(590, 238, 28, '#FFF6E6'),
      path('M571 252A24 24 0 0 1 582 215', 'none', { stroke: '#57B7A2', 'stroke-width': 5, 'stroke-linecap': 'round' }),
      line('M590 238L603 222', '#2B3440', 5),
      circle(590, 238, 4.5, '#2B3440'),
    );
    // the pump
    art.add(litBox(art, 692, 318, 100, 46, 12, ['#9DB2C4', '#3B4C5E']), circle(716, 341, 11, '#2B3440'));
  },
};
