import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { ActFunJsonConfig } from '#/service/ai.types';
import { readHsv, writeHsv } from './color/hsvValue';
import { resultOf, roundedFor } from './fields/jsonConfig';
import { sirenFields } from './fields/siren';
import { moveEnd, nearerEnd, startEnds } from './range/rangeValue';

const limited = { funList: [{ funNo: 'hue', minVal: '100', maxVal: '1000' }] };

test('a hue is written within the limits of the device and read back as it was', () => {
  const value = writeHsv(limited, { h: 180, s: 50, v: 70 });
  expect([value, readHsv(limited, value).h]).toEqual(['{"s":50,"v":70,"h":"#000880"}', 180]);
});

test.each([
  [limited, '{"s":1,"v":2,"h":"#000123"}', '{"s":1,"v":2,"h":"#000123"}'],
  [limited, '{"h":"#000000","s":100,"v":100}', '{"s":100,"v":100,"h":"#000100"}'],
  [{ funList: [{ funNo: 'hue2' }] }, '{"h2":"120","s":"50"}', '{"s":50,"v":100,"h2":120}'],
  [{}, '{"s":1,"v":2,"h2":120}', '{"s":1,"v":2,"h2":120}'],
  [{}, 'abc', '{"s":100,"v":100,"h":"#000000"}'],
])('untouched, %j and %s give %s', (device, stored, saved) => expect(writeHsv(device, readHsv(device, stored))).toBe(saved));

test.each([
  ['-10--5', 'band', [-10, -5]],
  ['-10-20', 'band', [-10, 20]],
  ['19.5-22', 'band', [19.5, 22]],
  ['20-30', 'other', [-20, 40]],
  ['warm', 'band', [-20, 40]],
])('the range %s of the function %s opens at %j', (funVal, prevFunNo, ends) => {
  const funItem = { funNo: 'band', funNoName: '', minVal: -20, maxVal: 40 };
  expect(startEnds({ showType: 'trigger', deviceId: '1', funNo: 'band', funItem, funVal, prevFunNo })).toEqual(ends);
});

test('an end of a range stops at the other, and both can be pulled apart again', () => {
  expect(moveEnd([2, 5], 0, 9)).toEqual([5, 5]);
  // A finger reports the value where it came down before it reaches the next.
  expect([5, 6, 4].map((value) => nearerEnd([5, 5], value))).toEqual([undefined, 1, 0]);
});

const config: ActFunJsonConfig = {
  valI18nKey: 'fade',
  showStr: '{curve} {note} {curve}',
  vals: [
    { key: 'curve', valType: 2, vals: { 0: 'Even' }, useInI18nKey: true },
    { key: 'note', valType: 3, val: '' },
    { key: 'version', val: 1, hide: true },
  ],
};

test('a configured value needs every field, keeps unknown members, and is named by its template', () => {
  expect(resultOf(config, {})).toBeUndefined();
  expect(resultOf(config, { more: 7, note: '$&', curve: 0 })).toEqual({
    value: '{"curve":0,"note":"$&","version":1,"more":7}',
    valueName: 'Even $& {curve}',
    valI18nKey: 'fade%{"curve":0}',
  });
  expect([roundedFor({ key: '', scale: 1 }, 12.34), roundedFor({ key: '' }, 12.34)]).toEqual([12.3, 12]);
});

test.each([
  ['{curve, select, 0 {Even} other {Soft}}, {version, plural, one {# step} other {# steps}}', 'Even, 1 step'],
  ['{unknown} step', 'Even  {curve}'],
  ['{curve', 'Even  {curve}'],
])('the pattern %s names the value "%s"', (showStrTpl, name) =>
  expect(resultOf({ ...config, showStrTpl }, { curve: 0 })?.valueName).toBe(name),
);

test("in every language a siren's choices can be told apart on a wheel, which shows 20 letters", () => {
  const files = readdirSync('src/locales').filter((name) => name.endsWith('.json'));
  const alike = files.flatMap((file) => {
    const texts = JSON.parse(readFileSync(`src/locales/${file}`, 'utf8')) as Record<string, string>;
    return sirenFields.flatMap(({ key, options }) => {
      const shown = options?.((name) => texts[name]!).map(({ 1: label }) => label.replace(/^(.{20}).+/u, '$1')) ?? [];
      return new Set(shown).size < shown.length ? `${file} ${key}: ${shown.join(', ')}` : [];
    });
  });
  expect(files.length).toBeGreaterThan(1);
  expect(alike).toEqual([]);
});
