// A group of curtains on the sides of one room: the room from above, and a sign for each side.
import { ellipse, line, path, rect } from './kit.mjs';
import { body, glow, trapezium } from './device-parts.mjs';

/** The colours of a fold, from its left to its right edge: of the chosen curtains, and of the others. */
const CHOSEN = [
  [0, '#7A65E4'],
  [0.44, '#B9A8FF'],
  [1, '#6F59DC'],
];
const OTHER = [
  [0, '#84839F'],
  [0.44, '#B0AFC8'],
  [1, '#7A7994'],
];

/** Where each curtain begins and ends: `x`, `y` and how far it hangs down there. */
const CURTAINS = {
  front: { from: [148, 30, 100], to: [392, 30, 100], folds: 8 },
  left: { from: [26, 296, 146], to: [148, 30, 100], folds: 7 },
  right: { from: [392, 30, 100], to: [514, 296, 146], folds: 7 },
  rear: { from: [26, 296, 146], to: [514, 296, 146], folds: 13 },
};

const curtain = (art, { from: [x1, y1, height1], to: [x2, y2, height2], folds }, colors) =>
  Array.from({ length: folds }, (_, i) => {
    const at = (share) =>
      [x1 + (x2 - x1) * share, y1 + (y2 - y1) * share, y1 + height1 + (y2 + height2 - y1 - height1) * share].map(
        (each) => +each.toFixed(1),
      );
    const [left, leftTop, leftBottom] = at(i / folds);
    const [right, rightTop, rightBottom] = at((i + 1) / folds);
    const [middle, , bottom] = at((i + 0.5) / folds);
    return path(
      `M${left} ${leftTop}L${right} ${rightTop}V${rightBottom - 5}Q${middle} ${bottom + 6} ${left} ${leftBottom - 5}Z`,
      art.linear(colors, 'h'),
    );
  });

const room = (chosen) => (art) => {
  const material = body(art, true);
  return [
    // the floor and the gaps between its boards
    path('M140 116H400L514 430H26Z', art.linear(['#C79A72', '#E6C19A'])),
    [166, 212, 268].map((y) => line(`M${148 - (y - 130) * 0.39} ${y}H${392 + (y - 130) * 0.39}`, '#6B452E', 2.5, { opacity: 0.18 })),
    // the carpet and the light on it
    ellipse(270, 218, 108, 46, '#FFF6E4', { opacity: 0.9 }),
    ellipse(270, 218, 95, 39, '#EFD3AE'),
    glow(art, 270, 178, 146, '#FFD27A', 0.85),
    // the table
    rect(263, 208, 14, 28, 3, '#7A5038'),
    ellipse(270, 209, 50, 18, '#8A5B40'),
    ellipse(270, 204, 50, 18, art.linear(['#E3B084', '#B07850'])),
    // the lamp on it
    ellipse(270, 201, 13, 4.5, '#5B3B28'),
    rect(267, 172, 6, 29, 0, '#5B3B28'),
    path(trapezium(270, 136, 30, 176, 62, 7), art.linear(['#FFF6E0', '#FFD27A', '#FFB65C'])),
    Object.entries(CURTAINS).map(([side, each]) => curtain(art, each, chosen === 'all' || chosen === side ? CHOSEN : OTHER)),
    // the rails
    path('M148 30H392L514 296H26Z', 'none', { stroke: material.face, 'stroke-width': 12, 'stroke-linejoin': 'round' }),
  ];
};

/** The plan of the room with the chosen side, or sides, as thick lines. */
const plan = (chosen, color) => () => [
  rect(10, 10, 40, 40, 6, 'none', { stroke: color, 'stroke-width': 3, opacity: 0.5 }),
  line(chosen, color, 8),
];

const ALL = 'M20 10H40M20 50H40M10 20V40M50 20V40';
const LEFT = 'M10 14V46';
const FRONT = 'M14 10H46';
const RIGHT = 'M50 14V46';
const REAR = 'M14 50H46';

export const pictures = {
  'curtain-room-all': [540, 480, room('all')],
  'curtain-room-left': [540, 480, room('left')],
  'curtain-room-front': [540, 480, room('front')],
  'curtain-room-right': [540, 480, room('right')],
  'curtain-room-rear': [540, 480, room('rear')],
  'plan-all-white': [60, 60, plan(ALL, '#FFFFFF')],
  'plan-all-dark': [60, 60, plan(ALL, '#333333')],
  'plan-left-white': [60, 60, plan(LEFT, '#FFFFFF')],
  'plan-left-dark': [60, 60, plan(LEFT, '#333333')],
  'plan-front-white': [60, 60, plan(FRONT, '#FFFFFF')],
  'plan-front-dark': [60, 60, plan(FRONT, '#333333')],
  'plan-right-white': [60, 60, plan(RIGHT, '#FFFFFF')],
  'plan-right-dark': [60, 60, plan(RIGHT, '#333333')],
  'plan-rear-white': [60, 60, plan(REAR, '#FFFFFF')],
  'plan-rear-dark': [60, 60, plan(REAR, '#333333')],
};
