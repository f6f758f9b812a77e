// Where a family lives, cooks, eats and rests.
import { rect, circle, ellipse, path, line, group } from '../kit.mjs';
import {
  wall,
  floor,
  wallAndFloor,
  softGlow,
  lightFromShade,
  floorShadow,
  windowLight,
  hangingLamp,
  litLampshade,
  litBox,
  floorLamp,
  sofa,
  cushion,
  armchair,
  WALL_COLORS,
  FLOOR_COLORS,
} from '../room-parts.mjs';

export const livingRooms = {
  living(art) {
    wall(art, ...WALL_COLORS.living);
    art.add(windowLight(150, 92, 82, 150, '#F2A27E', 0.1));
    floor(art, ...FLOOR_COLORS.living);
    // the floor lamp
    art.add(
      softGlow(art, 440, 150, 280, 0.85),
      lightFromShade(art, 440, 180, 210, 200, 0.5),
      floorShadow(art, 440, 346, 120, 0.5, 8),
      rect(435, 178, 10, 164, 0, art.linear(['#7A6A5C', '#1A1718'])),
      ellipse(440, 343, 36, 6, '#14171F'),
      litLampshade(art, 440, 184),
    );
    art.add(
      sofa(art, [['#F7AE84', '#9C5444'], '#7E4237', ['#FFC9A0', '#C4745A'], ['#E39470', '#A45B49'], ['#FFB68C', '#A05847']]),
      cushion(art, ['#FFF7E6', '#CDAE8C']),
    );
  },

  kitchen(art) {
    wallAndFloor(art, 'kitchen', 316);
    // two lamps above the worktop
    art.add(
      softGlow(art, 428, 160, 210, 0.6),
      softGlow(art, 566, 160, 220, 0.7),
      lightFromShade(art, 428, 146, 150, 170, 0.5),
      lightFromShade(art, 566, 146, 150, 170, 0.55),
      hangingLamp(art, 428, 146, 43, '#F9BE90', '#A35A3E'),
      hangingLamp(art, 566, 146, 43, '#F9BE90', '#A35A3E'),
    );
    // the kitchen island: its front of boards, then the worktop and its shadow
    art.add(
      floorShadow(art, 590, 372, 460, 0.6, 14),
      rect(384, 268, 400, 104, 8, art.linearAt(480, 268, 740, 372, ['#DFA273', '#80503A'])),
    );
    for (let x = 432; x < 750; x += 48) art.add(rect(x, 274, 2, 98, 0, '#3A2116', { opacity: 0.3 }));
    art.add(
      rect(364, 250, 440, 20, 7, art.linearAt(460, 250, 740, 270, ['#FFF8E8', '#D2C3A6'])),
      rect(384, 270, 400, 7, 0, '#21130C', { opacity: 0.3 }),
    );
    // a bowl of fruit
    art.add(
      path('M514 226H626A56 32 0 0 1 514 226Z', art.linearAt(518, 226, 626, 250, ['#FFFFFF', '#A9BAAF'])),
      circle(542, 217, 17, '#F0935E'),
      circle(598, 217, 16, '#D9694C'),
      circle(570, 212, 19, '#F8B950'),
      path('M570 196Q572 186 582 186Q580 196 570 196Z', '#7FA277'),
    );
    // a jar and a bottle with its cork
    art.add(
      rect(412, 206, 34, 44, 9, art.linearAt(446, 206, 412, 250, ['#CFE0D0', '#6F907D'])),
      rect(656, 196, 26, 54, 8, art.linearAt(656, 196, 682, 250, ['#F2E3C6', '#A38F6B'])),
      rect(662, 184, 14, 13, 3, '#5B3B28'),
    );
  },

  dining(art) {
    wallAndFloor(art, 'kitchen', 310);
    art.add(
      softGlow(art, 556, 160, 270, 0.8),
      lightFromShade(art, 556, 150, 230, 170, 0.55),
      hangingLamp(art, 556, 158, 66, '#FFD9A8', '#B8683F'),
    );
    // a chair: legs, back, seat
    art.add(
      floorShadow(art, 410, 372, 130, 0.45, 8),
      line('M382 300L370 370M446 300L452 370', '#5A3626', 7),
      path('M360 190Q360 178 372 178Q384 178 385 190L392 296H372Z', art.linearAt(392, 190, 360, 296, ['#F2B98C', '#9A5E44'])),
      litBox(art, 366, 288, 96, 16, 8, ['#C4745A', '#F7AE84']),
    );
    // the round table: its foot, the top, and the lamplight on it
    art.add(
      floorShadow(art, 600, 374, 260, 0.6, 12),
      path('M574 270H626L618 344Q618 356 664 366H536Q582 356 582 344Z', art.linearAt(560, 270, 660, 366, ['#C98A5E', '#5E3A28'])),
      ellipse(600, 268, 184, 18, '#7C4C34'),
      ellipse(600, 261, 184, 17, art.linearAt(440, 261, 784, 261, ['#F9DDB4', '#B98258'])),
      ellipse(564, 260, 110, 9, '#FFF6E0', { opacity: 0.6 }),
    );
    // a bowl of apples
    art.add(
      path('M520 224H620A50 34 0 0 1 520 224Z', art.linearAt(524, 224, 616, 256, ['#FFFFFF', '#9DB5AC'])),
      ellipse(570, 224, 50, 6, '#7E9A90'),
      circle(552, 216, 14, '#B9C96A'),
      circle(588, 216, 14, '#8FAF5E'),
      circle(570, 211, 16, '#D6DE86'),
    );
  },

  attic(art) {
    wallAndFloor(art, 'children', 316);
    // the roof comes down on both sides of the wall; a beam runs along its edge
    art.add(
      softGlow(art, 470, 200, 270, 0.5),
      path('M0 0H424L0 262Z', art.linearAt(424, 0, 60, 260, ['#4A5896', '#1D2450'])),
      path('M424 0H750V176Z', art.linearAt(424, 0, 750, 176, ['#7583C4', '#C3CCF0'])),
      line('M-10 268L424 0L760 181', '#E8B48C', 11),
      line('M-10 268L424 0L760 181', '#6B4A56', 3, { opacity: 0.35, transform: 'translate(0 6)' }),
    );
    // the round window
    art.add(
      circle(424, 112, 46, '#F0C39A'),
      circle(424, 112, 37, art.linear(['#2B3470', '#8F6FA6', '#F2A98C'])),
      line('M424 75V149M387 112H461', '#F0C39A', 5),
    );
    // an armchair with a cushion beside the lamp
    art.add(
      floorLamp(art, 486, 236, 350, 0.72),
      armchair(art, 640, 360, ['#FFD0A2', '#E0906E', '#8C4E58']),
      group('transform="rotate(8 640 240)"', litBox(art, 612, 222, 58, 54, 14, ['#FFFFFF', '#B9C2E6'])),
    );
  },
};
