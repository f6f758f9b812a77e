import { expect, test } from 'vitest';
import * as color from './color';

test('colour temperatures convert to RGB', () => {
  expect([6600, 2700].flatMap((kelvin) => [color.tempToRgb(kelvin), color.tempToRgb(kelvin, true)])).toEqual([
    'rgb(255,249,255)',
    '#fff8ff',
    'rgb(255,170,87)',
    '#ffa957',
  ]);
  expect(color.tempToRgb(0, true), 'a lamp that has not told its temperature').toBe('#ff0000');
  expect([6600, 500, 50_000].map(color.getColorFromKelvin)).toEqual(['#ffffff', ...[1000, 40_000].map(color.getColorFromKelvin)]);
  expect(color.generateColorsFromKelvin(2700, 3000)).toEqual(['#ffa757', '#ffaa5f', '#ffae67', '#ffb16e']);
  expect(color.generateColorsFromKelvin(3000, 2700)).toEqual([]);
});

test.each([
  ['#FF0000', { h: 0, s: 100, v: 100 }, { h: 0, s: 100, l: 50 }],
  ['#80FF00', { h: 90, s: 100, v: 100 }, { h: 90, s: 100, l: 50 }],
  ['#336699', { h: 210, s: 67, v: 60 }, { h: 210, s: 50, l: 40 }],
  ['#FF99CC', { h: 330, s: 40, v: 100 }, { h: 330, s: 100, l: 80 }],
  ['#808080', { h: 0, s: 0, v: 50 }, { h: 0, s: 0, l: 50 }],
  ['#000000', { h: 0, s: 0, v: 0 }, { h: 0, s: 0, l: 0 }],
])('%s is the same colour in every form', (hex, hsv, hsl) => {
  const rgb = color.hex2Rgb(hex)!;
  expect(color.rgb2Hex(rgb)).toBe(hex.toLowerCase());
  expect([color.hex2Hsv(hex), color.rgb2Hsl(rgb), color.hsl2Rgb(hsl)]).toEqual([hsv, hsl, rgb]);
  expect(color.hex2Hsv(color.hsv2Hex(hsv))).toEqual(hsv);
});

test('hues wrap, and only hsv2Rgb truncates its channels', () => {
  expect([color.hsvToHex(360, 100, 100), color.hsvToHex(-240, 100, 50)]).toEqual(['#FF0000', '#008000']);
  expect(color.hsv2Rgb(0, 0, 50)).toEqual({ r: 127, g: 127, b: 127 });
});

test('hexadecimal texts', () => {
  expect(['#FFF', '00ff00'].map(color.hex2Rgb)).toEqual([null, { r: 0, g: 255, b: 0 }]);
  expect(color.hex2Hsv('#FFF')).toEqual({ h: 0, s: 0, v: 0 });
  expect(['ff', 'FF', ''].map(color.hex2int)).toEqual([255, 255, 0]);
  expect([color.int2hex(255, 6), color.int2hex(0, 6), color.int2hex(0), color.int2hex(12.5)]).toEqual(['0000ff', '000000', '', 'c']);
});
