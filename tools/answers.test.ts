import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { answersFile } from './answers';

test('the table of answers is up to date; if not, run `npm run answers`', () => {
  expect(readFileSync('src/service/answers.ts', 'utf8')).toBe(answersFile());
});
