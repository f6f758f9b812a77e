import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { operations } from '#/service';
import type { Row } from '#/service/row';
import { answersFile } from './answers';

test('the table of answers is up to date; if not, run `npm run answers`', () => {
  expect(readFileSync('src/service/answers.ts', 'utf8')).toBe(answersFile());
});

test('every answer that is read has its line, also where a function makes the path', () => {
  const table = readFileSync('src/service/answers.ts', 'utf8');
  const rows: (Row & { ownReader?: true })[] = Object.values(operations);
  const read = rows.filter(({ answer, ownReader }) => answer && !ownReader);
  expect(read.filter(({ path }) => !table.includes(`\n${path} `)).map(({ path }) => path)).toEqual([]);
});
