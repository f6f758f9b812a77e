// Lights, switches and the meter.
import { circle, line, path, rect } from '../kit.mjs';
import { WALL_COLORS, litBox, wallAndFloor, softGlow, deviceInRoom, tableLamp, wall } from '../room-parts.mjs';
import { closeDoor, doorHandle, sideboard } from './parts.mjs';

function lights(art) {
  /** A glass ball that hangs from the ceiling. */
  const ball = (x, y, radius) => [
    softGlow(art, x, y, 190, 0.5),
    line(`M${x} 0V${y - radius}`, '#0B0D16', 2.5, { opacity: 0.6 }),
    circle(x, y, radius, art.radialAt(x - radius * 0.25, y - radius * 0.3, radius * 1.3, ['#FFFFFF', '#FFF0CC', '#FFC878'])),
    rect(x - 6, y - radius - 7, 12, 10, 3, '#2A2A32'),
  ];
  wallAndFloor(art, 'living', 316);
  art.add(
    ball(406, 178, 27),
    ball(470, 118, 36),
    ball(534, 200, 22),
    // the sideboard with the gap between its doors
    sideboard(art, 470, 274, 74, ['#F0A882', '#7E4237']),
    rect(640, 284, 2.5, 54, 0, '#3A1E1A', { opacity: 0.4 }),
    tableLamp(art, 650, 274, 0.7),
    // a vase and two books
    litBox(art, 530, 238, 30, 36, 10, ['#CFE0D0', '#6F907D']),
    litBox(art, 566, 252, 52, 9, 3, ['#F7E4CC', '#B58C78']),
    litBox(art, 572, 262, 52, 12, 3, ['#8FA9D0', '#54688C']),
  );
}

function wallSwitch(art) {
  wall(art, ...WALL_COLORS.kitchen);
  art.add(
    closeDoor(art, 636, ['#F6D0A8', '#8C5A44'], '#EFE6D2'),
    doorHandle(art, 636),
    softGlow(art, 486, 202, 250, 0.85),
    deviceInRoom(art, 'wall-panel', 390, 106, 0.8),
  );
}

function energy(art) {
  const bar = (height, index) => rect(462 + index * 17, 145 - height, 11, height, 2.5, '#8A5A12', { opacity: 0.8 });
  const fuse = (x, isOff) => [
    litBox(art, x, 202, 23, 48, 4, ['#F4F6F9', '#A9B6C4']),
    rect(x + 7, isOff ? 226 : 212, 9, 15, 2.5, isOff ? '#7C8898' : '#2B3644'),
  ];
  wallAndFloor(art, 'living', 366);
  art.add(
    softGlow(art, 510, 160, 270, 0.75),
    // the cabinet, its open door and the door's handle
    rect(404, 64, 216, 214, 12, art.linearAt(404, 64, 620, 278, ['#FFFFFF', '#A9B6C4'])),
    rect(416, 76, 192, 190, 5, art.linear(['#46566A', '#2B3644'])),
    path('M620 70L724 50V296L620 272Z', art.linearAt(620, 0, 724, 0, ['#8FA0B0', '#D6DEE6'])),
    rect(700, 160, 7, 30, 3.5, '#46566A'),
    // the meter and its display
    litBox(art, 440, 90, 144, 92, 12, ['#FFFFFF', '#C3CCD8']),
    rect(452, 102, 120, 48, 6, art.linearAt(452, 102, 572, 150, ['#FFF4D6', '#FFC56A'])),
    [14, 22, 18, 30, 24, 36].map(bar),
    circle(462, 166, 4.5, '#FFA93D'),
    rect(476, 163, 60, 6, 3, '#9AA6B6'),
    [432, 459, 486, 513, 540, 567].map((x, index) => fuse(x, index === 4)),
    deviceInRoom(art, 'plug', 476, 288, 0.3),
  );
}

export const electricity = { lights, switch: wallSwitch, energy };
