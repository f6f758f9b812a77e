// Music, films, and what they come out of.
import { circle, ellipse, line, path, polygon, rect } from '../kit.mjs';
import { beam } from '../light.mjs';
import { armchair, litBox, film, floor, wallAndFloor, softGlow, deviceInRoom, floorShadow, wall } from '../room-parts.mjs';
import { sideboard } from './parts.mjs';

function music(art) {
  wallAndFloor(art, 'bedroom', 306);
  art.add(
    softGlow(art, 428, 190, 260, 0.55, '#D3A8FF'),
    // the stool
    floorShadow(art, 428, 358, 130, 0.5, 8),
    line('M404 262L394 356M452 262L462 356', '#2B2040', 7),
    litBox(art, 376, 254, 104, 14, 7, ['#E9C3C8', '#7A5A80']),
    deviceInRoom(art, 'speaker', 326, 70, 0.88),
    armchair(art, 640, 362, ['#F5B9A8', '#B8758C', '#5E416E']),
  );
}

function video(art) {
  const triangle = [
    [546, 138],
    [578, 159],
    [546, 180],
  ];
  wallAndFloor(art, 'living', 312);
  art.add(
    softGlow(art, 560, 150, 310, 0.6, '#FFB59A'),
    // the screen with a play button
    rect(392, 66, 330, 186, 10, '#17110E'),
    rect(399, 73, 316, 172, 5, art.linearAt(399, 73, 715, 245, ['#FFDCA8', '#F08A78', '#8A4E8C'])),
    circle(557, 159, 38, '#FFFFFF', { opacity: 0.92 }),
    path(polygon(triangle, 5), '#B8546C'),
    // the sideboard with an open compartment
    sideboard(art, 372, 282, 74, ['#E8B27E', '#6A4630']),
    rect(392, 294, 200, 50, 5, '#2A1A12'),
    // the player in it: slot, lights
    litBox(art, 410, 310, 164, 32, 6, ['#5A6070', '#252833']),
    rect(424, 322, 58, 7, 3.5, '#0F1118'),
    circle(556, 326, 5, '#FFD27A'),
    circle(540, 326, 3.5, '#8C94A6'),
    // the handle of a drawer
    rect(640, 310, 44, 5, 2.5, '#FFF3DC', { opacity: 0.6 }),
  );
}

function television(art) {
  wallAndFloor(art, 'bathroom', 316);
  art.add(
    softGlow(art, 560, 170, 330, 0.6, '#E9B8D0'),
    rect(386, 70, 344, 198, 10, '#0F1A20'),
    film(art, 393, 77, 330, 184, 5),
    // the sideboard with the gaps between its doors
    sideboard(art, 420, 298, 54, ['#F0C8A4', '#7A5648']),
    line('M560 302V348M690 302V348', '#3A2520', 2.5, { opacity: 0.35 }),
    // a soundbar
    litBox(art, 470, 286, 150, 12, 5, ['#5A6474', '#242B36']),
  );
}

function screen(art) {
  /** A fill for a part of the sofa: its upper edge is lit. */
  const backlit = (y, edge) =>
    art.linearAt(0, y, 0, 400, [
      [0, edge],
      [0.16, '#6F8F8A'],
      [1, '#1C2C2E'],
    ]);
  wall(art, '#946E62', '#543A38', '#241719');
  floor(art, '#5E423C', '#170E10', 312);
  art.add(
    softGlow(art, 540, 170, 330, 0.55, '#FFEBDC'),
    // the screen: back, cloth, the case that it comes out of, the bar at its lower edge
    rect(388, 84, 308, 188, 2, '#1E1314'),
    rect(
      396,
      84,
      292,
      180,
      0,
      art.radialAt(540, 160, 220, [
        [0, '#FFFFFF'],
        [0.6, '#FFF6EC'],
        [1, '#E6CFC0'],
      ]),
    ),
    litBox(art, 378, 68, 328, 22, 10, ['#FFF8F0', '#B8968A']),
    litBox(art, 384, 268, 316, 11, 5.5, ['#F0DCD0', '#9A7468']),
    // its light on the floor
    beam(art, 'M384 312H700L780 420H270Z', [312, '#FFE6D2', 0.26], [420, '#FFE6D2', 0]),
    // the back of a sofa, its arm, the seam
    floorShadow(art, 690, 398, 300, 0.7, 13),
    rect(560, 286, 300, 112, 34, backlit(286, '#F3E6D8')),
    rect(534, 318, 58, 82, 26, backlit(318, '#DCD8CA')),
    line('M700 300V396', '#0F1A1C', 2.5, { opacity: 0.3 }),
  );
}

function projector(art) {
  wall(art, '#5A7088', '#2F4152', '#16202A');
  floor(art, '#3E5062', '#10171F', 318);
  art.add(
    // the beam and the light round the lens
    path(
      'M520 226L0 60V330L520 240Z',
      art.linearAt(520, 0, 0, 0, [
        [0, '#FFF3DC', 0.75],
        [0.3, '#FFE0B8', 0.3],
        [1, '#FFE0B8', 0.08],
      ]),
    ),
    softGlow(art, 520, 233, 170, 0.8, '#FFE7C4'),
    // the table
    floorShadow(art, 620, 374, 300, 0.55, 11),
    line('M530 286L516 370M706 286L720 370', '#3A241C', 9),
    litBox(art, 488, 274, 330, 16, 8, ['#F7C9A0', '#8C5C4A']),
    // the projector: feet, body, lens, slits, light
    rect(548, 262, 16, 12, 3, '#26323F'),
    rect(676, 262, 16, 12, 3, '#26323F'),
    rect(524, 192, 192, 74, 20, art.linearAt(524, 192, 716, 266, ['#FFFFFF', '#9DACBE'])),
    rect(514, 206, 26, 54, 10, '#26323F'),
    ellipse(519, 233, 8, 21, '#FFF9EC'),
    line('M640 216V244M656 216V244M672 216V244M688 216V244', '#7A8A9C', 5),
    circle(574, 212, 4, '#FFC15A'),
  );
}

function amplifier(art) {
  const speaker = (x) => [
    litBox(art, x, 122, 84, 150, 10, ['#C98A5E', '#5E3A28']),
    // the large cone and the small one
    circle(x + 42, 222, 32, '#1E1410'),
    circle(x + 42, 222, 25, art.linearAt(x + 20, 200, x + 64, 246, ['#6A5A52', '#2A1F1B'])),
    circle(x + 42, 222, 9, '#B59A86'),
    circle(x + 42, 160, 17, '#1E1410'),
    circle(x + 42, 160, 7, '#B59A86'),
  ];
  wallAndFloor(art, 'study', 330);
  art.add(
    softGlow(art, 552, 226, 280, 0.75),
    // the sideboard with the gap between its doors
    sideboard(art, 372, 272, 72, ['#FFDDB0', '#8C6042']),
    line('M552 276V340', '#3A241A', 2.5, { opacity: 0.35 }),
    speaker(386),
    speaker(636),
    // the amplifier and its feet
    litBox(art, 484, 200, 138, 68, 9, ['#F1F3F7', '#9AA2B2']),
    rect(492, 266, 14, 7, 2, '#1E1410'),
    rect(600, 266, 14, 7, 2, '#1E1410'),
    // the volume knob in its light
    circle(
      553,
      233,
      27,
      art.radialAt(553, 233, 27, [
        [0.7, '#FFB84D', 1],
        [1, '#FFB84D', 0],
      ]),
    ),
    circle(553, 233, 19, art.linearAt(540, 218, 566, 248, ['#4A5166', '#1E2231'])),
    line('M553 233L562 222', '#FFD27A', 4),
    // the keys
    [504, 513, 522].map((x) => circle(x, 248, 3, '#7C8698')),
    rect(592, 230, 18, 6, 3, '#7C8698'),
  );
}

export const entertainment = { music, video, television, screen, projector, amplifier };
