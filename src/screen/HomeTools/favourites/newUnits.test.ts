import { expect, test } from 'vitest';
import { newUnits } from './newUnits';

const device = { type: 1, uuid: '7' } as const;
const scene = { type: 2, uuid: '7' } as const;

test.each([
  ['a listed unit is left out', [device], [device], []],
  ['one that was chosen twice counts once', [], [scene, device, scene], [scene, device]],
  ["a scene with a device's id is another unit", [device], [scene], [scene]],
])('%s', (_, listed, chosen, added) => expect(newUnits(listed, chosen)).toEqual(added));
