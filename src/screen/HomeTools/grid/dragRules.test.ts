import { expect, test } from 'vitest';
import { scrollDirection, targetOf } from './dragRules';

const square = { key: 'square', left: 20, top: 0, w: 337, h: 280 };
const slots = [square, { key: 'scene', left: 377, top: 0, w: 337, h: 130 }, { key: 'wide', left: 20, top: 300, w: 694, h: 220 }];

test.each([
  ['at its own place', 20, 0, 0, undefined, undefined],
  ['just short of enough of the smaller card', 278, 0, 0, undefined, undefined],
  ['over enough of the smaller card', 280, 0, 0, undefined, 1],
  ['over a larger card, of which less is enough', 20, 270, 1, undefined, 2],
  ['over the last target in another row, going away', 20, 270, -1, 'wide', undefined],
  ['over the last target in another row, going there', 20, 270, 1, 'wide', 2],
  ['over the last target in the same row', 377, 0, -1, 'scene', 1],
] as const)('a card %s', (_, left, top, heading, last, to) => {
  expect(targetOf(slots, { ...square, left, top }, heading, last)?.to).toBe(to);
});

test.each([
  [500, 1, 1],
  [500, -1, 0],
  [500, 0, 0],
  [460, 1, 0],
  [-1, -1, -1],
  [-1, 1, 0],
] as const)('a card at %i with heading %i scrolls the list by %i', (top, heading, direction) => {
  expect(scrollDirection(top, 140, 600, heading)).toBe(direction);
});
