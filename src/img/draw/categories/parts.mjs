// What the pictures of device categories share, beside what is in every room.
import { circle, path, rect } from '../kit.mjs';
import { ROOM_HEIGHT, ROOM_WIDTH, litBox, film, floorShadow, sprig } from '../room-parts.mjs';

/** What one sees through a window: the evening sky, a low sun, two hills. */
export const viewOutside = (art, x, y, width, height) => film(art, x, y, width, height, 3);

/** A plant in a pot that stands on `x, y`. */
export const plant = (art, x, y, height = 74, leafColor = '#9CCBAA', stemColor = '#4E8069') => [
  sprig(x, y - 36, height, leafColor, stemColor),
  litBox(art, x - 19, y - 40, 38, 40, 8, ['#F6E8D6', '#A58C80']),
];

/** A low cupboard, from its upper left corner on. */
export const sideboard = (art, x, y, height, colors) => [
  floorShadow(art, x + 190, y + height + 12, 420, 0.55, 12),
  // a foot: the other one is out of the picture
  rect(x + 26, y + height - 4, 9, 16, 2, '#1B1418'),
  litBox(art, x, y, 460, height, 8, colors),
];

/** A shelf on the wall, from its upper left corner on. */
export function shelf(art, x, y, colors, bracketColor) {
  const bracket = (left) => `M${left} ${y + 16}H${left + 16}V${y + 42}Q${left} ${y + 42} ${left} ${y + 26}Z`;
  return [
    floorShadow(art, 600, y + 24, 380, 0.4, 12),
    litBox(art, x, y, 420, 16, 6, colors),
    path(bracket(x + 40) + bracket(690), bracketColor),
  ];
}

/** A door seen from close by, from its edge at `x` to the right end of the picture. Its panels begin `inset` further on. */
export const closeDoor = (art, x, colors, edgeColor, inset = 74) => [
  rect(x - 16, 0, 16, ROOM_HEIGHT, 0, edgeColor),
  rect(x, 0, ROOM_WIDTH - x, ROOM_HEIGHT, 0, art.linearAt(x, 0, ROOM_WIDTH, ROOM_HEIGHT, colors)),
  rect(x, 0, 5, ROOM_HEIGHT, 0, '#0B0E18', { opacity: 0.25 }),
  rect(x + inset, -40, 300, 226, 12, '#FFFFFF', { opacity: 0.1 }),
  rect(x + inset, 262, 300, 226, 12, '#FFFFFF', { opacity: 0.1 }),
];

/** The handle of a `closeDoor` with the same `x`. */
export const doorHandle = (art, x) => [circle(x + 34, 224, 17, '#B98258'), litBox(art, x + 22, 216, 92, 17, 8.5, ['#FFF0D2', '#C9925E'])];
