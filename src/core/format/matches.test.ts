import { expect, test } from 'vitest';
import { matches } from './matches';

test('a name is found whichever apostrophe the two keyboards write, and whatever capitals', () => {
  expect(matches("Mom's lamp", 'mom’s ')).toBe(true);
  expect(matches('Mom’s lamp', "MOM'S")).toBe(true);
  expect(matches('Moms lamp', "mom's")).toBe(false);
});
