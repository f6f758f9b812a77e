// Blinds, curtains, windows, doors and gates.
import { circle, ellipse, line, path, polygon, rect } from '../kit.mjs';
import { beam } from '../light.mjs';
import { ROOM_HEIGHT, ROOM_WIDTH, litBox, wallAndFloor, softGlow, floorShadow } from '../room-parts.mjs';
import { plant, viewOutside } from './parts.mjs';

function blind(art) {
  const slat = (y) => rect(414, y, 268, 8.5, 3, art.linearAt(414, 0, 682, 0, ['#A094D6', '#675D9E']));
  /** A stripe of light on the floor. */
  function stripe(index) {
    const x = 396 - index * 26;
    const y = 346 + index * 15;
    return path(`M${x} ${y}H${x + 254}L${x + 240} ${y + 8}H${x - 14}Z`, '#FFC08A', { opacity: 0.38 - index * 0.07 });
  }
  wallAndFloor(art, 'bedroom', 336);
  art.add(
    softGlow(art, 548, 190, 300, 0.6, '#FFB37A'),
    // the window with the evening sky and the sun
    rect(404, 70, 288, 222, 8, '#E4DCF2'),
    rect(416, 82, 264, 198, 3, art.linear(['#F0988A', '#FFC68E', '#FFF0C8'])),
    ellipse(
      548,
      262,
      132,
      24,
      art.radial([
        ['#FFFBEE', 0.9],
        ['#FFF0C8', 0],
      ]),
    ),
    // the blind: slats, cords, its lower and its upper rail
    Array.from({ length: 10 }, (_, index) => slat(88 + index * 15.5)),
    line('M462 84V240M634 84V240', '#4E4684', 2.5, { opacity: 0.6 }),
    litBox(art, 412, 241, 272, 11, 5, ['#FFFFFF', '#A89CD0']),
    litBox(art, 398, 64, 300, 22, 9, ['#FFFFFF', '#B4A9D8']),
    // the sill
    litBox(art, 388, 290, 320, 14, 5, ['#FFFFFF', '#A89CD0']),
    [0, 1, 2, 3, 4].map(stripe),
    floorShadow(art, 726, 360, 80, 0.5, 7),
    plant(art, 726, 358, 100),
  );
}

function curtains(art) {
  /** A row of folds, lightest where the window is. */
  const curtain = (x, width, count, isRight) =>
    Array.from({ length: count }, (_, index) => {
      const foldWidth = width / count;
      const left = x + index * foldWidth;
      const right = left + foldWidth;
      const dark = isRight ? right : left;
      const light = isRight ? left : right;
      return path(
        `M${left} 76H${right + 1}V348Q${left + foldWidth / 2} 357 ${left} 348Z`,
        art.linearAt(dark, 0, light, 0, [
          [0, '#5C4A9C'],
          [0.6, '#9C88DC'],
          [1, '#E4BCD8'],
        ]),
      );
    });
  wallAndFloor(art, 'bedroom', 340);
  art.add(
    softGlow(art, 560, 190, 300, 0.6, '#FFB88C'),
    // the window and its light on the floor
    viewOutside(art, 440, 76, 240, 264),
    beam(art, 'M522 340H606L560 420H400Z', [340, '#FFD0A0', 0.6], [420, '#FFC67C', 0]),
    curtain(396, 126, 5, false),
    curtain(606, 168, 6, true),
    // the rod
    rect(376, 68, 400, 13, 6.5, art.linearAt(376, 0, 750, 0, ['#F7E4CC', '#A58CA8'])),
    circle(376, 74.5, 11, '#F7E4CC'),
  );
}

function window(art) {
  wallAndFloor(art, 'hall', 346);
  art.add(
    softGlow(art, 560, 180, 300, 0.55, '#FFC08A'),
    rect(420, 70, 270, 230, 8, '#FFF0E2'),
    viewOutside(art, 433, 83, 244, 204),
    // the open casement: frame, pane, reflection, handle
    path('M433 83L352 64V320L433 287Z', '#FFF6EC'),
    path('M424 93L363 79V302L424 277Z', art.linearAt(363, 0, 424, 0, ['#F3B49A', '#C98CA0'])),
    path('M424 93L392 86L363 190V250Z', '#FFFFFF', { opacity: 0.22 }),
    rect(359, 180, 6, 30, 3, '#A87260'),
    // the motor with its light
    litBox(art, 436, 68, 96, 17, 8, ['#FFFFFF', '#C9B4AC']),
    circle(518, 76.5, 3.5, '#33A2F6'),
    // the sill
    litBox(art, 406, 297, 304, 14, 5, ['#FFFFFF', '#D2A894']),
    plant(art, 640, 297, 70, '#A9C58C', '#4E7A5C'),
  );
}

function door(art) {
  const panel = (...corners) => path(polygon(corners, 5), '#4A4A30', { opacity: 0.16 });
  wallAndFloor(art, 'kitchen', 330);
  art.add(
    // the doorway, and light that falls out of it
    rect(470, 44, 196, 290, 8, '#F6EDDC'),
    rect(483, 57, 170, 277, 2, art.linear(['#FFF6E2', '#FFC473'])),
    softGlow(art, 488, 200, 230, 0.75),
    path(
      'M483 332H520L420 420H260Z',
      art.linearAt(480, 332, 340, 420, [
        ['#FFE2AE', 0.8],
        ['#FFC67C', 0],
      ]),
    ),
    // the open door: leaf, panels, handle
    path('M653 57L514 66V346L653 334Z', art.linearAt(514, 66, 653, 334, ['#F3E8D2', '#9A9478'])),
    panel([634, 84], [540, 90], [540, 186], [634, 182]),
    panel([634, 208], [540, 213], [540, 318], [634, 309]),
    rect(522, 194, 32, 8, 4, '#FFD89A'),
    plant(art, 714, 366, 120),
  );
}

function gate(art) {
  const shutterSlat = (y) => rect(440, y, 256, 32, 0, art.linearAt(0, y, 0, y + 32, ['#F1E6EE', '#9C8CB2']));
  art.add(
    // the evening sky and a hill
    rect(
      0,
      0,
      ROOM_WIDTH,
      ROOM_HEIGHT,
      0,
      art.linear([
        [0, '#1E2756'],
        [0.5, '#5B5490'],
        [0.82, '#C9859A'],
        [1, '#E9A58E'],
      ]),
    ),
    path('M0 270Q110 214 230 244T460 240V330H0Z', '#3A376A'),
    // the ground
    rect(0, 326, ROOM_WIDTH, 94, 0, art.linearAt(640, 326, 60, 420, ['#6F6488', '#1E1B38'])),
    // the garage, its roof and the roof's shadow
    rect(386, 96, 400, 232, 0, art.linearAt(386, 96, 750, 328, ['#A48EB0', '#5E5482'])),
    litBox(art, 362, 76, 420, 24, 6, ['#D9B8C4', '#6A5E90']),
    rect(386, 100, 400, 9, 0, '#1E1B38', { opacity: 0.3 }),
    // the gateway, lit from inside, with a car
    rect(430, 128, 276, 202, 5, '#2A2548'),
    rect(440, 138, 256, 192, 2, art.linear(['#FFC77E', '#FFF0CC', '#FFD594'])),
    softGlow(art, 568, 270, 240, 0.6),
    path('M520 330V300Q520 288 532 286L546 258Q550 250 560 250H626Q636 250 640 258L654 286Q666 288 666 300V330Z', '#A8683E', {
      opacity: 0.55,
    }),
    [138, 170, 202].map(shutterSlat),
    // light on the drive
    beam(art, 'M440 330H696L790 420H300Z', [330, '#FFE2AE', 0.85], [420, '#FFC67C', 0.05]),
  );
}

export const openings = { blind, curtains, window, door, gate };
