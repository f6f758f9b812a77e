// The terrace, the garden and the pool.
import { rect, circle, ellipse, path, line } from '../kit.mjs';
import { ROOM_WIDTH, ROOM_HEIGHT, BRIGHT_LAMPLIGHT, softGlow, floorShadow, litBox } from '../room-parts.mjs';

/** A small lamp that lights the ground around `(x, y)`. */
const gardenLamp = (art, x, y, scale) => [
  ellipse(
    x,
    y,
    110 * scale,
    28 * scale,
    art.radial([
      [0, '#FFE0A8', 0.95],
      [0.45, '#FFC27A', 0.36],
      [1, '#FFC27A', 0],
    ]),
  ),
  softGlow(art, x, y - 46 * scale, 110 * scale, 0.7),
  rect(x - 4 * scale, y - 48 * scale, 8 * scale, 48 * scale, 0, '#20243F'),
  path(
    `M${x - 24 * scale} ${y - 48 * scale}A${24 * scale} ${20 * scale} 0 0 1 ${x + 24 * scale} ${y - 48 * scale}Z`,
    art.linearAt(x + 24 * scale, 0, x - 24 * scale, 0, ['#5A5F8C', '#242848']),
  ),
  ellipse(x, y - 47 * scale, 21 * scale, 5 * scale, BRIGHT_LAMPLIGHT),
];

export const outdoors = {
  terrace(art) {
    // the sky with the low sun
    art.add(
      rect(
        0,
        0,
        ROOM_WIDTH,
        ROOM_HEIGHT,
        0,
        art.linear([
          [0, '#26305E'],
          [0.34, '#5E558E'],
          [0.58, '#C27A88'],
          [0.74, '#F9B587'],
        ]),
      ),
      circle(
        560,
        232,
        230,
        art.radialAt(560, 232, 230, [
          [0, '#FFE3AE', 0.95],
          [0.35, '#FFC98A', 0.34],
          [1, '#FFC98A', 0],
        ]),
      ),
      circle(560, 232, 52, '#FFF3D6'),
    );
    // hills
    art.add(path('M0 250Q110 206 230 240T470 232T750 214V330H0Z', '#7A527F'), path('M0 284Q160 244 330 276T750 256V330H0Z', '#3F3160'));
    // the floor
    art.add(
      rect(0, 318, ROOM_WIDTH, 102, 0, art.linearAt(640, 318, 100, 420, ['#A5705B', '#2A1F33'])),
      rect(0, 318, ROOM_WIDTH, 2, 0, '#FFF', { opacity: 0.14 }),
    );
    // bulbs on a wire; each hangs at a share of the curve's way
    art.add(line('M280 44Q470 136 750 40', '#12152B', 2.5));
    const onCurve = (share, [from, bend, to]) => (1 - share) ** 2 * from + 2 * share * (1 - share) * bend + share * share * to;
    for (const share of [0.17, 0.34, 0.51, 0.67]) {
      const x = onCurve(share, [280, 470, 750]);
      const y = onCurve(share, [44, 136, 40]) + 12;
      art.add(softGlow(art, x, y, 56, 0.8), circle(x, y, 9, BRIGHT_LAMPLIGHT));
    }
    // a deck chair
    art.add(
      floorShadow(art, 560, 384, 330, 0.5, 12),
      line('M452 326L438 384M604 326L628 384', '#1C1630', 9),
      path(
        'M412 308Q412 296 424 296H592L652 202Q660 190 674 196L684 200Q696 206 688 220L626 320Q620 330 608 330H424Q412 330 412 318Z',
        art.linearAt(690, 200, 420, 330, ['#FFE2BC', '#94627A']),
      ),
      line('M436 313H604', '#FFF', 2.5, { opacity: 0.25 }),
    );
  },

  garden(art) {
    // the sky with its stars
    art.add(
      rect(
        0,
        0,
        ROOM_WIDTH,
        ROOM_HEIGHT,
        0,
        art.linear([
          [0, '#161E48'],
          [0.36, '#43427F'],
          [0.6, '#B07C94'],
          [1, '#B07C94'],
        ]),
      ),
      line('M120 84h.1M330 118h.1M560 96h.1M236 150h.1', '#FFF', 3.5, { opacity: 0.6 }),
      line('M236 54h.1M440 66h.1M610 50h.1M60 132h.1', '#FFF', 5, { opacity: 0.8 }),
    );
    // the hills, the lawn and the path
    art.add(
      path('M0 206Q150 150 330 204Q470 240 620 180Q690 154 750 160V300H0Z', '#3A3868'),
      path('M0 258Q200 212 420 240T750 232V420H0Z', art.linearAt(600, 230, 80, 420, ['#5E8A70', '#2C5654', '#12242E'])),
      path(
        'M536 237Q600 262 520 292Q410 330 372 420H640Q610 350 628 306Q650 258 560 237Z',
        art.linearAt(0, 237, 0, 420, ['#F0CDA6', '#A08478', '#6A5A6C']),
      ),
    );
    art.add(gardenLamp(art, 512, 254, 0.46), gardenLamp(art, 618, 276, 0.64), gardenLamp(art, 430, 314, 0.9));
    // a round bush, lit by the lamp before it
    const leaves = (x, y, radius, lit, dark) => circle(x, y, radius, art.radialAt(664, 330, radius * 2.4, [lit, dark]));
    art.add(
      floorShadow(art, 740, 352, 190, 0.5, 12),
      leaves(750, 236, 58, '#5E8A70', '#244A50'),
      leaves(706, 282, 46, '#B9C98A', '#2F5C58'),
      leaves(756, 310, 56, '#9CBF88', '#2A5454'),
      gardenLamp(art, 664, 362, 1.15),
    );
  },

  pool(art) {
    // the sky and the hills
    art.add(
      rect(0, 0, ROOM_WIDTH, 240, 0, art.linear(['#1C2556', '#54508C', '#C07E92'])),
      path('M0 196Q120 150 260 190T520 180T750 164V240H0Z', '#3A3566'),
    );
    // the edge of the pool, and the water
    art.add(
      rect(0, 226, ROOM_WIDTH, 26, 0, art.linearAt(700, 0, 40, 0, ['#E9C2A0', '#4A4468'])),
      rect(0, 250, ROOM_WIDTH, 170, 0, art.linearAt(640, 250, 60, 420, ['#5FD3CF', '#2C8CA6', '#10355C'])),
    );
    // two lamps under water
    for (const x of [452, 640])
      art.add(
        ellipse(
          x,
          288,
          210,
          120,
          art.radial([
            [0, '#E9FFF4', 0.9],
            [0.25, '#A5F5E4', 0.5],
            [0.6, '#7FE9DC', 0.14],
            [1, '#7FE9DC', 0],
          ]),
        ),
        ellipse(x, 284, 19, 15, '#FBFFF6'),
      );
    // the shadow of the edge, and waves
    art.add(rect(0, 250, ROOM_WIDTH, 5, 0, '#0B2440', { opacity: 0.3 }));
    for (const [x, y, width, opacity] of [
      [300, 322, 90, 0.2],
      [470, 344, 130, 0.34],
      [180, 362, 70, 0.12],
      [610, 376, 110, 0.3],
      [390, 386, 80, 0.2],
      [560, 326, 60, 0.34],
    ])
      art.add(line(`M${x} ${y}Q${x + width / 4} ${y - 6} ${x + width / 2} ${y}T${x + width} ${y}`, '#EFFFFA', 3, { opacity }));
    // the ladder, faint under water
    const rail = art.linearAt(0, 160, 0, 360, [
      [0, '#FFFFFF'],
      [0.45, '#C9D6E4'],
      [0.5, '#BFF3EC', 0.7],
      [1, '#BFF3EC', 0],
    ]);
    for (const x of [546, 596]) art.add(line(`M${x - 16} 236V196Q${x - 16} 172 ${x} 172T${x + 16} 196V356`, rail, 8));
    art.add(line('M562 282H612M562 312H612', '#DFFFF8', 6, { opacity: 0.55 }));
    // two folded towels
    art.add(
      litBox(art, 410, 214, 84, 15, 7, ['#FFF6EA', '#C9A9A4']),
      litBox(art, 416, 200, 74, 15, 7, ['#F7B48E', '#B0645A']),
      rect(424, 200, 8, 15, 0, '#FFF3E2', { opacity: 0.8 }),
    );
  },
};
