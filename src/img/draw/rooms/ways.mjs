// Where people come and go.
import { rect, circle, ellipse, path, line, polygon } from '../kit.mjs';
import { BRIGHT_LAMPLIGHT, wall, wallAndFloor, softGlow, floorShadow, litBox, sprig, WALL_COLORS } from '../room-parts.mjs';

export const ways = {
  hall(art) {
    wallAndFloor(art, 'hall', 322);
    art.add(softGlow(art, 530, 200, 290, 0.7));
    // the open doorway, and the light that falls through it
    art.add(
      rect(428, 66, 184, 258, 10, '#2E1D1B'),
      rect(439, 77, 162, 247, 3, art.linear(['#FFF6E2', '#FFC473'])),
      path(
        'M439 322H520L400 420H130Z',
        art.linearAt(480, 322, 290, 420, [
          ['#FFE2AE', 0.75],
          ['#FFC67C', 0],
        ]),
      ),
    );
    // the door with its two panels and its knob
    const upperPanel = [
      [587, 108],
      [534, 120],
      [534, 208],
      [587, 201],
    ];
    const lowerPanel = [
      [587, 226],
      [534, 233],
      [534, 324],
      [587, 309],
    ];
    art.add(
      path('M601 77L518 96L518 350L601 324Z', art.linearAt(518, 96, 601, 324, ['#8DB0A9', '#34514F'])),
      path(polygon(upperPanel, 4), '#FFFFFF', { opacity: 0.12 }),
      path(polygon(lowerPanel, 4), '#FFFFFF', { opacity: 0.12 }),
      circle(528, 222, 7, '#FFD89A'),
    );
    // a bag on a hook
    const bag = [
      [652, 232],
      [724, 232],
      [732, 304],
      [644, 304],
    ];
    art.add(
      rect(650, 168, 76, 10, 5, '#F0C596'),
      line('M688 178V188', '#2E1D1B', 7),
      path('M668 236Q668 190 688 190T708 236', 'none', { stroke: '#7A4A2C', 'stroke-width': 6 }),
      path(polygon(bag, 10), art.linearAt(652, 232, 730, 304, ['#FFD58C', '#B8763F'])),
      rect(652, 250, 74, 4, 0, '#FFF', { opacity: 0.25 }),
    );
  },

  /** A corridor, seen along its length. */
  passage(art) {
    wall(art, ...WALL_COLORS.hall);
    // ceiling, floor, the wall at the end, the dark wall at the left and the lit one at the right
    art.add(
      path('M0 0H750L470 96H350Z', '#2E1E1C', { opacity: 0.55 }),
      path('M0 420H750L470 272H350Z', art.linearAt(620, 420, 200, 300, ['#9A6A56', '#2A1B19'])),
      rect(350, 96, 120, 176, 0, art.linearAt(470, 96, 350, 272, ['#B88068', '#5E3F38'])),
      path('M0 0L350 96V272L0 420Z', art.linearAt(0, 0, 350, 0, ['#33221F', '#5A3C35'])),
      path('M470 96L750 0V420L470 272Z', art.linearAt(470, 0, 750, 0, ['#A87260', '#D69A80'])),
    );
    // the door at the end
    art.add(rect(384, 140, 52, 132, 3, art.linearAt(436, 140, 384, 272, ['#6F9A92', '#34514F'])), circle(392, 208, 3, '#FFD89A'));
    // lamps low on the right wall: each with its glow and its light on the floor
    for (const [x, y, scale] of [
      [496, 262, 0.4],
      [540, 280, 0.62],
      [612, 308, 1],
      [716, 350, 1.5],
    ])
      art.add(
        ellipse(
          x,
          y - 6 * scale,
          70 * scale,
          66 * scale,
          art.radial([
            [0, '#FFD9A0', 0.95],
            [0.4, '#FFC27A', 0.42],
            [1, '#FFC27A', 0],
          ]),
        ),
        ellipse(
          x - 26 * scale,
          y + 26 * scale,
          84 * scale,
          18 * scale,
          art.radial([
            ['#FFD9A0', 0.6],
            ['#FFC27A', 0],
          ]),
        ),
        path(
          `M${x - 14 * scale} ${y - 10 * scale}L${x + 14 * scale} ${y - 20 * scale}V${y - 8 * scale}L${x - 14 * scale} ${y + 1 * scale}Z`,
          BRIGHT_LAMPLIGHT,
        ),
      );
    // a picture of hills on the right wall
    art.add(
      path('M560 122L668 96V214L560 212Z', '#3A2523'),
      path('M569 132L658 111V205L569 203Z', art.linear(['#F4D9BE', '#E9A98C'])),
      path('M569 186Q600 158 622 178T658 166V205L569 203Z', '#6F8F8A'),
      circle(630, 148, 10, '#FFF6E4'),
    );
  },

  stairs(art) {
    wallAndFloor(art, 'hall', 330);
    art.add(softGlow(art, 610, 210, 330, 0.5));
    const steps = Array.from({ length: 7 }, (_, i) => ({ x: 366 + i * 62, y: 330 - i * 34 }));
    // the light below each step
    for (const { x, y } of steps)
      art.add(
        ellipse(
          x + 50,
          y + 18,
          76,
          52,
          art.radial([
            [0, '#FFE2AE', 0.8],
            [0.4, '#FFC67C', 0.3],
            [1, '#FFC67C', 0],
          ]),
        ),
      );
    for (const { x, y } of steps)
      art.add(
        rect(x, y, 100, 13, 4, art.linearAt(x, y, x + 100, y + 13, ['#F3C79C', '#A86C4C'])),
        rect(x + 8, y + 11, 84, 4, 2, BRIGHT_LAMPLIGHT),
      );
    // the banister: a post on every other step
    for (const [i, { x, y }] of steps.entries()) if (i % 2 === 0) art.add(rect(x + 15, y - 104, 6, 104, 0, '#2E1D1B'));
    art.add(line('M366 238L790 5', '#2E1D1B', 9));
    // a plant in its pot
    art.add(
      floorShadow(art, 664, 374, 90, 0.5, 7),
      sprig(664, 336, 96, '#A9C58C', '#4E7A5C'),
      litBox(art, 640, 326, 48, 46, 9, ['#FFE9D2', '#A87C6C']),
    );
  },
};
