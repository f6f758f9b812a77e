// Locks, sensors, cameras and the alarm.
import { circle, ellipse, group, line, path, polygon, rect } from '../kit.mjs';
import { LAMPLIGHT, WALL_COLORS, armchair, litBox, wallAndFloor, softGlow, deviceInRoom, wall } from '../room-parts.mjs';
import { closeDoor, doorHandle, plant, shelf } from './parts.mjs';

function lock(art) {
  wall(art, ...WALL_COLORS.hall);
  art.add(
    closeDoor(art, 452, ['#8DB0A9', '#2F4A49'], '#2E1D1B', 172),
    softGlow(art, 528, 170, 230, 0.7),
    deviceInRoom(art, 'lock', 424, 78, 1.06),
    // the doorbell: body, button, camera
    litBox(art, 370, 150, 38, 66, 13, ['#F6D9C4', '#A8745E']),
    circle(389, 194, 10, '#FFF3DC'),
    circle(389, 168, 4, '#7A4A3C'),
  );
}

function sensor(art) {
  const x = 486;
  const y = 206;
  const mint = '#34E9C2';
  const slanted = (reach, colors) => art.linearAt(x - reach, y - reach, x + reach, y + reach, colors);
  wallAndFloor(art, 'study', 352);
  art.add(
    softGlow(art, x, y, 240, 0.5, '#8CF0D6'),
    shelf(art, 400, 258, ['#FFE0B4', '#A8744B'], '#5A3C2A'),
    // the sensor: foot, body, ring of light, face, light
    rect(x - 25, 247, 50, 11, 5.5, '#B9C2D2'),
    circle(x, y, 47, slanted(34, ['#FFFFFF', '#B5BECD'])),
    circle(x, y, 33, 'none', { stroke: slanted(34, ['#A8FFE9', mint]), 'stroke-width': 8 }),
    circle(x, y, 24, slanted(24, ['#DCE2EC', '#FFFFFF'])),
    circle(x, y, 4.5, mint),
    // three books
    litBox(art, 574, 186, 22, 72, 3.5, ['#D9775A', '#8C4A38']),
    litBox(art, 598, 174, 17, 84, 3.5, ['#F1E0C2', '#B59A7A']),
    litBox(art, 617, 192, 24, 66, 3.5, ['#5E8479', '#3A5650']),
    plant(art, 694, 258, 84, '#A9C58C', '#5F7F58'),
  );
}

function camera(art) {
  wallAndFloor(art, 'bathroom', 352);
  art.add(
    softGlow(art, 500, 170, 260, 0.55, '#9FE4FF'),
    shelf(art, 396, 268, ['#E9F0F6', '#7E92A6'], '#2B3A48'),
    deviceInRoom(art, 'camera', 396, 82, 0.88),
    // a picture in its frame
    litBox(art, 630, 206, 46, 62, 5, ['#F0B08C', '#8C5444']),
    litBox(art, 637, 213, 32, 48, 2, ['#FFF1DC', '#D9B59A']),
    plant(art, 716, 268),
  );
}

function security(art) {
  wall(art, ...WALL_COLORS.living);
  art.add(
    closeDoor(art, 626, ['#F3C79C', '#8C5A44'], '#E6E2DC'),
    doorHandle(art, 626),
    softGlow(art, 474, 196, 250, 0.5, '#8CF0D6'),
    // the panel, on its screen a shield with a tick
    litBox(art, 388, 126, 172, 140, 26, ['#FFFFFF', '#BDC5D3']),
    litBox(art, 397, 135, 154, 122, 18, ['#3B4359', '#1E2231']),
    path('M474 152L508 164V194Q508 224 474 240Q440 224 440 194V164Z', art.linearAt(440, 152, 508, 240, ['#C4FFEF', '#2FC7A2'])),
    line('M459 195L471 207L491 183', '#12382F', 7),
  );
}

export const safety = { lock, sensor, camera, security };

/** What a camera sees that has not sent a picture yet, 694 by 400: a quiet corner, from high up, through a wide lens. */
export function cameraView(art) {
  const lampshade = [
    [294, 78],
    [338, 78],
    [360, 136],
    [272, 136],
  ];
  art.add(
    // the wall in front, the one on the left, the floor
    rect(0, 0, 694, 400, 0, art.linearAt(560, 0, 120, 400, ['#4E5B70', '#2E384A', '#1A202C'])),
    path('M0 0H236Q246 100 240 196Q110 220 0 282Z', art.linearAt(240, 0, 0, 260, ['#3A4558', '#1E2532'])),
    path('M0 282Q110 220 240 196Q470 208 694 288V400H0Z', art.linearAt(560, 200, 120, 400, ['#5C6678', '#232A37', '#161B25'])),
    // the lamp's light on the wall and on the floor
    softGlow(art, 316, 120, 230, 0.75),
    ellipse(
      330,
      262,
      170,
      44,
      art.radial([
        ['#FFD9A0', 0.5],
        [LAMPLIGHT, 0],
      ]),
    ),
    // the carpet
    ellipse(400, 318, 190, 46, '#8C97AC', { opacity: 0.22 }),
    ellipse(400, 318, 160, 37, '#8C97AC', { opacity: 0.16 }),
    // the lamp
    ellipse(316, 254, 26, 7, '#141922'),
    rect(312.5, 130, 7, 124, 0, '#20242E'),
    path(polygon(lampshade, 9), art.linear(['#FFF6E0', '#FFD693', '#F7AE62'])),
    group({ transform: 'translate(84 26) scale(.8)' }, armchair(art, 500, 330, ['#A3AEC4', '#6C7890', '#39435A'])),
    // a picture on the wall
    rect(560, 64, 74, 96, 4, '#8C97AC', { opacity: 0.3, transform: 'skewY(6) translate(0 -62)' }),
  );
}
