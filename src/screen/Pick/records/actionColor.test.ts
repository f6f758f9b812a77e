import { expect, test } from 'vitest';
import { actionColor } from './actionColor';

test.each([
  ['color', '#123456', '#123456'],
  ['hsv', '{"h":"#555555","s":100,"v":50}', '#008000'],
  ['hsv', '{"h":"#555555","h2":240,"s":100,"v":100}', '#0000FF'],
  ['hsv', '', '#FF0000'],
  ['temp2', '{"t":6600,"l":20}', '#fff8ff'],
  ['temp2', '{damaged', '#ffa957'],
  ['switch', 'true', undefined],
])('%s %s', (funShowType, funVal, color) => expect(actionColor({ funShowType, funVal })).toBe(color));
