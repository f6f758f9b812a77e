import { expect, test } from 'vitest';
import type { FunKey } from '#/service/funKey';
import { amplifierOf, optionsOf, projectorOf } from './audioVideo';
import { deviceWith } from './testing';

const withFuns = (kind: string, keys: string) => deviceWith(kind, Object.fromEntries(keys.split(' ').map((key) => [key, ''])))[0];
const keysOf = (rows: readonly { funNo: FunKey }[]) => rows.map(({ funNo }) => funNo).join(' ');

test.each([
  ['commonpoweramp', 'switch regionSwitch vol volplus', 'switch', true, ''],
  ['pdw', 'regionSwitch volsub reset', 'regionSwitch', true, 'reset volsub'],
  ['ksppoweramp', 'vol mute', undefined, true, 'volplus volsub mute'],
  ['ksppoweramp', 'volsub', undefined, false, 'volplus volsub'],
  ['ksppoweramp', 'outputmode', undefined, true, ''],
])('a %s with "%s" is powered by %s, has a volume row (%s) and the operations "%s"', (kind, keys, power, volume, offered) => {
  const { powerKey, hasVolume, operations } = amplifierOf(withFuns(kind, keys));
  expect([powerKey, hasVolume, keysOf(operations)]).toEqual([power, volume, offered]);
});

test("an amplifier's sheet follows its own order, a projector's that of the table", () => {
  const facts = { night: { valType: '2' }, source: { valType: '2' }, fileselect: { valType: '4' }, vol: { valType: '4' } };
  expect(keysOf(amplifierOf(deviceWith('pdw', {}, facts)[0]).sheetRows)).toBe('night fileselect');
  expect(keysOf(projectorOf(withFuns('gfd30', 'picmode source switch3D')).sheetRows)).toBe('switch3D picmode');
});

test('a picker lists a range of files, and nothing for a function without names', () => {
  const [device] = deviceWith('pdw', { source: '' }, { fileselect: { minVal: '1.5', maxVal: 4 } });
  expect(optionsOf(device, 'fileselect')?.map(({ value }) => value)).toEqual(['1', '2', '3', '4']);
  expect(optionsOf(device, 'source')).toBeUndefined();
});
