import { expect, test } from 'vitest';
import { checkParseFloat, checkParseInt, checkParseJson, checkRGBVal, checkSafeStr, checkTrueOrFalse, parseSafeStr } from './check';

test('numbers are plain digits, and 0 is one', () => {
  expect(['12.7', '-12.7', '-0.4', 0].map((value) => checkParseInt(value, 5))).toEqual([12, -12, 0, 0]);
  for (const value of ['', ' 5', '+5', '1e3', '.5', '0x10', null, true]) expect(checkParseInt(value, 7)).toBe(7);
  expect([undefined, 3, 0].map((decimals) => checkParseFloat('3.14159', 0, decimals))).toEqual([3.14, 3.142, 3]);
});

test('flags, JSON, colours and texts', () => {
  expect([true, 'true', 1, '01', '1.0'].every(checkTrueOrFalse)).toBe(true);
  expect(['TRUE', 'yes', 0, 'false', 2, undefined].some(checkTrueOrFalse)).toBe(false);
  expect(['[1]', 'null', '0', '{"a', undefined].map((value) => checkParseJson(value))).toEqual([[1], {}, {}, {}, {}]);
  expect(['#aBc', '#abcd', 'aabbcc'].map((value) => checkRGBVal(value))).toEqual(['#aBc', '#000000', '#000000']);
  expect([checkSafeStr(0), checkSafeStr('null', '-'), parseSafeStr(0), parseSafeStr(3)]).toEqual([0, '-', '', '3']);
});
