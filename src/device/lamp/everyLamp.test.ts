import { expect, test } from 'vitest';
import type { Write } from '#/core/home/control';
import { isRunning } from '#/core/home/running';
import type { textNow } from '#/locales/text';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { turn } from '../light';
import { roomLightWrites } from '../roomLights';
import { tileState, toggle } from '../tileState';
import { hsv, rgb } from './colors';
import { dimmable, tunable } from './dimmers';
import { firstView, tapped, type LampRules } from './lamp';
import { onOff } from './plain';

const rulesOf: Record<string, LampRules> = {
  defaultlight: onOff,
  ajustlight: dimmable,
  templight: tunable,
  hsvlight: hsv,
  colorlight: rgb,
};

/** A lamp has exactly the functions that are named, such as `bright=40`. Levels run from 0 to 100 unless "(1-5)" follows. */
function lampOf(words: string) {
  const [pageType = '', ...named] = words.split(' ');
  const funs = named.map((word) => /^(\w+)=([^(]*)(?:\((\d+)-(\d+)\))?$/.exec(word) ?? []);
  const funList = funs.map(([, funNo = '', , minVal = '0', maxVal = '100']) => ({ funNo, minVal, maxVal }));
  const device: DeviceRecord = { uuid: '1', categoryId: CategoryEnum.light, pageType, funList };
  return { device, values: Object.fromEntries(funs.map(([, funNo = '', value = '']) => [funNo, value])) };
}

const sent = (writes: Write[]) => {
  const words = writes.filter(({ storeOnly }) => !storeOnly).map(({ funNo, value }) => `${funNo}=${value}`);
  return words.join(' ') || 'nothing';
};

const t: typeof textNow = (key, values) => (key === 'off' ? 'off' : `${values?.value}${key === 'brightness_percent' ? '%' : ''}`);

/** A lamp whose page has just been opened. */
function opened(words: string) {
  const { device, values } = lampOf(words);
  const rules = rulesOf[device.pageType ?? '']!;
  const fresh = { device, values, view: firstView };
  const lamp = { ...fresh, view: { ...firstView, ...rules.follow?.(fresh, {}) } };
  return { device, values, rules, lamp, tile: tileState(device, values, t), lit: rules.lit(lamp) };
}

// prettier-ignore
test.each<[lamp: string, says: string, key: string, elsewhere: string, ...drags: string[]]>([
  // The lamp                                                   says   its power key    its room        bar to its foot  to its middle  tapped
  ['defaultlight switch=true',                                  'on',  'switch=false',  'switch=false'],
  ['defaultlight bright=60',                                    '60%', 'bright=0',      'bright=0'],
  ['defaultlight bright=0',                                     'off', 'bright=100',    'bright=100'],
  ['ajustlight switch=true bright=40',                          '40%', 'switch=false',  'switch=false', 'bright=0',      'bright=50',   'bright=40'],
  ['ajustlight switch=false bright=40',                         'off', 'switch=true',   'switch=true',  'bright=0',      'bright=50',   'nothing'],
  ['ajustlight switch=true bright=50(1-100)',                   '50%', 'switch=false',  'switch=false', 'bright=1',      'bright=50',   'bright=50'],
  ['ajustlight switch=true bright=1(1-100)',                    '1%',  'switch=false',  'switch=false', 'bright=1',      'bright=50',   'nothing'],
  ['ajustlight switch=true bright=1(1-255)',                    '1%',  'switch=false',  'switch=false', 'bright=1',      'bright=128',  'nothing'],
  ['ajustlight switch=false bright=30(1-100)',                  'off', 'switch=true',   'switch=true',  'bright=1',      'bright=50',   'nothing'],
  ['ajustlight bright=40',                                      '40%', 'bright=0',      'bright=0',     'bright=0',      'bright=50',   'bright=40'],
  ['ajustlight bright=0 lastbright=30',                         'off', 'bright=30',     'bright=30',    'bright=0',      'bright=50',   'nothing'],
  ['ajustlight switch=true dimgear=1(1-5)',                     '1',   'switch=false',  'switch=false', 'dimgear=1',     'dimgear=3',   'nothing'],
  ['ajustlight dimgear=3(0-5)',                                 '3',   'dimgear=0',     'dimgear=0',    'dimgear=0',     'dimgear=2',   'dimgear=3'],
  ['ajustlight dimgear=0(0-5) lastdimgear=4',                   'off', 'dimgear=4',     'dimgear=4',    'dimgear=0',     'dimgear=2',   'nothing'],
  ['templight switch=true bright=50(1-100) temp=3000',          '50%', 'switch=false',  'switch=false', 'bright=1',      'bright=50',   'bright=50'],
  ['templight switch=false bright=0 lastbright=40 temp=3000',   'off', 'switch=true',   'switch=true',  'bright=0',      'bright=50',   'nothing'],
  ['templight bright=40 temp=3000',                             '40%', 'bright=0',      'bright=0',     'bright=0',      'bright=50',   'bright=40'],
  ['templight switch=true dimgear=3(0-5) temp=3000',            '3',   'switch=false',  'switch=false', 'dimgear=0',     'dimgear=2',   'dimgear=3'],
  ['hsvlight switch=true bright=30 hue2=0 sat=9',               '30%', 'switch=false',  'switch=false', 'bright=0',      'bright=50',   'bright=30'],
  ['hsvlight switch=false bright=30 hue2=0 sat=9',              'off', 'switch=true',   'switch=true',  'bright=0',      'bright=50',   'nothing'],
  ['hsvlight bright=30 hue2=0 sat=9',                           '30%', 'bright=0',      'bright=0',     'bright=0',      'bright=50',   'bright=30'],
  ['colorlight switch=true lightmode=3 temp=3000 rgb=#800000',  '50%', 'rgb=#000000',   'switch=false', 'rgb=#000000',   'rgb=#800000', 'rgb=#800000'],
  ['colorlight switch=true lightmode=1 temp=3000 bright=30',    '30%', 'bright=0',      'switch=false', 'bright=0',      'bright=50',   'bright=30'],
  ['colorlight lightmode=3 rgb=#800000',                        '50%', 'rgb=#000000',   'rgb=#000000',  'rgb=#000000',   'rgb=#800000', 'rgb=#800000'],
  ['colorlight switch=true lightmode=3 temp=3000 rgb=#000000 bright=0 rgb_w=127(0-254)', '50%', 'switch=false', 'switch=false', 'rgb_w=0', 'rgb_w=127', 'rgb_w=127'],
  ['colorlight lightmode=3 rgb=#000000 lastcolor=#FF0000',      'off', 'rgb=#FF0000',   'rgb=#FF0000',  'rgb=#000000',   'rgb=#800000', 'nothing'],
])('%s: %s', (words, says, key, elsewhere, ...drags) => {
  const { device, values, rules, lamp, tile, lit } = opened(words);
  const shown = rules.shows(lamp);
  const bar = 'bar' in shown ? shown.bar : undefined;
  const { min, max } = bar?.range ?? { min: 0, max: 0 };

  expect([tile.on, lit]).toEqual(Array(2).fill(says !== 'off'));
  // The Home tab counts lamps by their `switch` alone.
  expect(isRunning(device, values)).toBe(values.switch === 'true');
  expect([tile.info || 'on', bar?.say(bar.value).replace(/^0%?$/, 'off') ?? says]).toEqual([says, says]);
  // The tile of a lamp without `switch` has no button.
  expect([rules.power(lamp), tile.switchable ? toggle(device, values) : rules.power(lamp)].map(sent)).toEqual([key, key]);
  expect([roomLightWrites(device, values, { on: !lit }), turn(device, values, !lit)].map(sent)).toEqual([elsewhere, elsewhere]);
  const dragged = bar ? [bar.release(min), bar.release(Math.trunc((min + max) / 2)), tapped(bar, bar.value)] : [];
  expect(dragged.map(sent)).toEqual(drags);
});

test.each([
  ['templight switch=true bright=0 lastbright=40 temp=3000', 'bright=40'],
  ['ajustlight switch=true bright=0', 'bright=100'],
  ['colorlight switch=true rgb=#000000 lastcolor=#FF0000', 'rgb=#FF0000'],
])('switched on but dimmed to nothing, a lamp says that it is off, and its key lights it: %s', (words, key) => {
  const { device, values, rules, lamp, tile, lit } = opened(words);
  expect([tile.on, lit]).toEqual([false, false]);
  expect([rules.power(lamp), toggle(device, values)].map(sent)).toEqual([key, key]);
});

test.each([
  ['a level of deep dimming', 'ajustlight switch=true bright=0 lastbright=80 power_level=3(0-5)', '0%'],
  ['white diodes beside a colour', 'colorlight switch=true lightmode=3 temp=3000 rgb=#800000 rgb_w=9(0-254)', '50%'],
  ['white diodes alone', 'colorlight switch=true lightmode=3 temp=3000 rgb=#000000 lastcolor=#FF8A3D rgb_w=127(0-254)', '50%'],
])('what gives light by %s is on, and its tile puts it out', (_, words, says) => {
  const { device, values, lit, tile } = opened(words);
  expect([tile.on, lit, tile.info, sent(toggle(device, values))]).toEqual([true, true, says, 'switch=false']);
  const dark = { ...values, switch: 'false' };
  expect([tileState(device, dark, t).on, sent(toggle(device, dark))]).toEqual([false, 'switch=true']);
});

test.each([
  ['ajustlight switch=true bright=0(0-255)', 'bright=64'],
  ['ajustlight switch=true dimgear=0(1-3)', 'dimgear=1'],
  ['defaultlight switch=true', 'nothing'],
])('a quarter of the brightness is for %s %s', (words, writes) => {
  const { device, values } = lampOf(words);
  expect(sent(roomLightWrites(device, values, { bright: 25 }))).toBe(writes);
});

test('what is lit already keeps its level when its room is switched on', () => {
  const { device, values } = lampOf('ajustlight bright=40 lastbright=90');
  expect(roomLightWrites(device, values, { on: true })).toEqual([]);
});
