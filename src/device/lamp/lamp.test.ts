import { expect, test } from 'vitest';
import type { Write } from '#/core/home/control';
import type { FunEntry } from '#/service/records';
import { hsv, hueCode, hueOf, rgb } from './colors';
import { dimmable, tunable } from './dimmers';
import { firstView, inPercent, type Lamp, type LampRules, type View } from './lamp';
import { ambient, gangsOf } from './plain';

/** Each word is a function with its value, such as `bright=40`. Ranges are 0 to 100 unless `facts` says otherwise. */
function lampOf(words: string, view: Partial<View> = {}, facts: Record<string, Partial<FunEntry>> = {}): Lamp {
  const values = Object.fromEntries(words.split(' ').map((word) => word.split('='))) as Record<string, string>;
  const funList = Object.keys(values).map((funNo) => ({ funNo, canRead: true, minVal: 0, maxVal: 100, ...facts[funNo] }));
  return { device: { funList }, values, view: { ...firstView, ...view } };
}

/** What is only stored stands in brackets; "!" holds echoes. */
const told = (writes: Write[] = []) =>
  writes
    .map(({ funNo, value, hold, storeOnly }) => `${storeOnly ? `(${funNo}=${value})` : `${funNo}=${value}`}${hold ? '!' : ''}`)
    .join(' ');

function barOf(rules: LampRules, lamp: Lamp) {
  const shown = rules.shows(lamp);
  if (!('bar' in shown)) throw new Error('This light has no bar.');
  return shown.bar;
}

const fromOne = { bright: { minVal: 1 } };
const fine = { bright: { minVal: 1, scale: 2 }, power_level: { maxVal: 5 } };
const white = { page: 'white' } as const;
const wireless = (lamp: Lamp): Lamp => ({ ...lamp, device: { ...lamp.device, wirelessTag: 1 } });

// prettier-ignore
test.each<[string, LampRules, Lamp, string]>([
  ['off sends only the switch', tunable, lampOf('switch=true bright=40'), 'switch=false'],
  ['on shows the last brightness first', tunable, lampOf('switch=false bright=0 lastbright=40'), '(bright=40)! switch=true'],
  ['or the most', tunable, lampOf('switch=false bright=0 lastbright=0'), '(bright=100)! switch=true'],
  ['a wireless lamp tells by itself', tunable, wireless(lampOf('switch=false bright=0 lastbright=40')), 'switch=true'],
  ['a gear counts after a brightness at the least', dimmable, lampOf('switch=false bright=0 lastbright=1 lastdimgear=3', {}, fromOne), '(bright=3)! switch=true'],
  ['what was dimmed to its least comes back at that', dimmable, lampOf('switch=false bright=0 lastbright=1', {}, fromOne), '(bright=1)! switch=true'],
  ['gears come back as gears', dimmable, lampOf('switch=false dimgear=0 lastdimgear=2'), '(dimgear=2)! switch=true'],
  ['no level, none shown', dimmable, lampOf('switch=false'), 'switch=true'],
  ['without a switch the level goes out', dimmable, lampOf('bright=60'), 'bright=0!'],
  ['and comes back', dimmable, lampOf('bright=0'), 'bright=100!'],
  ['a colour goes black', rgb, lampOf('switch=true temp=3000 rgb=#800000'), 'rgb=#000000!'],
  ['and comes back as it was', rgb, lampOf('temp=3000 rgb=#000000 lastcolor=#102030'), 'rgb=#102030!'],
  ['or as it was seen, at full value', rgb, lampOf('temp=3000 rgb=#000000', { seenColor: '#008000' }), 'rgb=#00FF00!'],
  ['white light comes back', rgb, lampOf('temp=3000 bright=0 lastbright=0', white), 'bright=100!'],
  ['a level that outlasted the switch is kept', rgb, lampOf('switch=false temp=3000 bright=60', white), 'switch=true'],
  ['a dark lamp shows at once that it is on', rgb, lampOf('switch=false temp=3000 bright=0', white), 'bright=100! (switch=true)'],
  ['a colour alone has its switch', rgb, lampOf('switch=true rgb=#800000'), 'switch=false'],
  ['so have the white diodes', rgb, lampOf('switch=false temp=3000 rgb_w=9', { diodes: true }), 'switch=true'],
])('the power button: %s', (_, rules, lamp, writes) => {
  expect(told(rules.power(lamp))).toBe(writes);
});

// prettier-ignore
test.each<[string, LampRules, Lamp, number, string]>([
  ['0 is off', tunable, lampOf('switch=true bright=40'), 0, 'bright=0! (switch=false)'],
  ['a lamp without a switch is told only its level', tunable, lampOf('bright=40'), 20, 'bright=20!'],
  ['a tunable lamp is on at its least', tunable, lampOf('switch=true bright=40', {}, fromOne), 1, 'bright=1! (switch=true)'],
  ['so is a dimmable one', dimmable, lampOf('switch=true bright=40', {}, fromOne), 1, 'bright=1! (switch=true)'],
  ['but not in the fine range', dimmable, lampOf('switch=true bright=40', { fine: true }, fine), 0.57, 'bright=0.57! (switch=true)'],
  ['nor at the first deep level', dimmable, lampOf('switch=true bright=40 power_level=3', { deep: true }, fine), 1, 'power_level=1! (switch=true)'],
  ['gears', dimmable, lampOf('switch=true dimgear=1'), 4, 'dimgear=4! (switch=true)'],
  ['the last colour gives the tone', rgb, lampOf('switch=true rgb=#000000 lastcolor=#0000FF'), 50, 'rgb=#000080! (switch=true)'],
  ['unless it is black', rgb, lampOf('switch=true rgb=#000000 lastcolor=#000000', { seenColor: '#FF0000' }), 100, 'rgb=#FF0000! (switch=true)'],
  ['the page of white light', rgb, lampOf('switch=true bright=9 temp=3000', white), 0, 'bright=0!'],
  ['white diodes', rgb, lampOf('switch=true rgb_w=9', { diodes: true }), 200, 'rgb_w=200! (switch=true)'],
  ['hue and saturation stay', hsv, lampOf('switch=true bright=9 hue2=10 sat=10'), 30, 'bright=30! (switch=true)'],
])('the bar released: %s', (_, rules, lamp, level, writes) => {
  expect(told(barOf(rules, lamp).release(level))).toBe(writes);
});

// prettier-ignore
test.each<[string, LampRules, Lamp, object, string]>([
  ['is empty while off', tunable, lampOf('switch=false bright=40 temp=3000'), { value: 0, kelvin: 3000 }, '0%'],
  ['also in the fine range', dimmable, lampOf('switch=false bright=0', { fine: true }, fine), { value: 0 }, '0%'],
  ['is fine', tunable, lampOf('switch=true bright=0.57', { fine: true }, fine), { range: { min: 0, max: 1, step: 0.01 } }, '0.57%'],
  ['only with decimals', tunable, lampOf('switch=true bright=40', { fine: true }), { range: { max: 100 }, kelvin: undefined }, '40%'],
  ['and never when deep', tunable, lampOf('switch=true bright=0.5 power_level=3', { fine: true, deep: true }, fine), { range: { min: 0, max: 5, step: 1 } }, '3'],
  ['counts gears', dimmable, lampOf('switch=true dimgear=3'), { disabled: false }, '3'],
  ['needs no switch', dimmable, lampOf('bright=60'), { value: 60 }, '60%'],
  ['is full when a lamp that tells no level was switched on', dimmable, lampOf('switch=true bright=0', { switchedOn: true }), { value: 100 }, '100%'],
  ['is dead without a level', dimmable, lampOf('switch=true'), { disabled: true }, '0%'],
  ['also beside a temperature', tunable, lampOf('switch=true temp=3000'), { disabled: true }, '0%'],
  ['shows a colour by its value', rgb, lampOf('switch=true rgb=#000080 temp=3000'), { color: '#000080', kelvin: undefined }, '50%'],
  ['runs over the white diodes', rgb, lampOf('switch=true rgb_w=127', { diodes: true }, { rgb_w: { maxVal: undefined } }), { range: { max: 254 } }, '50%'],
])('the bar %s', (_, rules, lamp, shown, words) => {
  const bar = barOf(rules, lamp);
  expect(bar).toMatchObject(shown);
  expect(bar.say(bar.value)).toBe(words);
});

test.each([
  [0.5, 1, '0.5%'],
  [50, 1, '50%'],
  [0.5, 0, '1%'],
])('a level of %d with %d decimals reads %s', (level, decimals, words) => {
  expect(inPercent({ max: 100 }, decimals)(level)).toBe(words);
});

test('a preset of white light switches on by its brightness, or else by the switch', () => {
  const off = lampOf('switch=false bright=0 temp=4000');
  const preset = { temp: 3000, bright: 70, hasBright: false };
  expect(told(tunable.tempPreset?.(off, { ...preset, hasBright: true }))).toBe('temp=3000! bright=70!');
  expect(told(tunable.tempPreset?.(off, preset))).toBe('temp=3000! switch=true!');
  expect(told(rgb.tempPreset?.(off, preset))).toBe('temp=3000!');
});

test.each<[LampRules, Lamp, string]>([
  [rgb, lampOf('rgb=#800000'), 'rgb=#008000!'],
  [rgb, lampOf('rgb=#000000'), 'rgb=#00FF00!'],
  [rgb, lampOf('rgb=#000000 rgb_w=254', { diodes: true }), 'rgb=#00FF00!'],
  [hsv, lampOf('hue2=0 hue=#000000'), 'hue2=120! sat=100!'],
  [hsv, lampOf('hue=#000000', {}, { hue: { maxVal: 'FFFFFF' } }), 'hue=#555555! sat=100!'],
])('green keeps the level that there is (%#)', (rules, lamp, writes) => {
  expect(told(rules.colorPreset?.(lamp, { hue: 120, sat: 100, light: 100 }))).toBe(writes);
});

test('a hue is read as it was written, wherever its range begins', () => {
  const { device } = lampOf('hue=', {}, { hue: { minVal: '100', maxVal: '400' } });
  expect(hueOf({ device, values: { hue: hueCode(device, 120) } })).toBe(120);
});

/** The view after each of a lamp's reports. */
function views(rules: LampRules, first: Lamp, reports: Record<string, string>[]) {
  let lamp = { ...first, view: { ...first.view, ...rules.follow?.(first, {}) } };
  const seen = [lamp.view];
  for (const report of reports) {
    const next = { ...lamp, values: { ...lamp.values, ...report } };
    lamp = { ...next, view: { ...next.view, ...rules.follow?.(next, lamp.values) } };
    seen.push(lamp.view);
  }
  return seen;
}

test('a tunable lamp turns to the fine range at any time, a dimmable one only when it opens', () => {
  const reports = ['1', '30', '0.4'].map((bright) => ({ bright }));
  const isFine = (rules: LampRules) => views(rules, lampOf('bright=0.5'), reports).map((view) => view.fine);
  expect(isFine(tunable)).toEqual([true, true, false, true]);
  expect(isFine(dimmable)).toEqual([true, true, false, false]);
});

test('the page follows a change of mode and no other value', () => {
  const lamp = lampOf('lightmode=3 bright=10', white);
  expect(rgb.follow?.(lamp, { lightmode: '3', bright: '0' })).not.toHaveProperty('page');
  expect(views(rgb, lamp, [{ lightmode: '1' }]).map((view) => view.page)).toEqual(['color', 'white']);
  const onlyColor = lampOf('lightmode=3 rgb=#FF0000');
  expect(views(rgb, onlyColor, [{ lightmode: '1' }]).map((view) => view.page)).toEqual(['color', 'color']);
});

test('a colour survives being dimmed to almost nothing', () => {
  const reports = ['#030100', '#000000', '#0000FF'].map((color) => ({ rgb: color }));
  const seen = views(rgb, lampOf('rgb=#FF6A00'), reports).map((view) => view.seenColor);
  expect(seen).toEqual(['#FF6A00', '#FF6A00', '#FF6A00', '#0000FF']);
});

test.each([
  [true, 200],
  [false, 120],
])('an ambient light that can tell its hue (%s) shows %d', (canRead, hue) => {
  expect(views(ambient, lampOf('hue2=120', {}, { hue2: { canRead } }), [{ hue2: '200' }]).at(-1)).toMatchObject({ hue });
});

test.each([
  ['switch1=true switch2=false', [1, 2]],
  ['switch=true', [1, 2, 3, 4]],
])('a wall switch with %s has the gangs %o', (words, numbers) => {
  expect(gangsOf(lampOf(words).device).map(({ number }) => number)).toEqual(numbers);
});

test('a colour light that was switched off from elsewhere is off, whatever its level', () => {
  const lit = (words: string) => rgb.lit(lampOf(`temp=3000 bright=60 ${words}`, white));
  expect(['switch=false', 'switch=true', 'rgb=#000000'].map(lit)).toEqual([false, true, true]);
});
