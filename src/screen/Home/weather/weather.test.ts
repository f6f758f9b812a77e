import { expect, test } from 'vitest';
import { placeOf } from './place';
import { signOf } from './skies';

test.each([
  [undefined, false, ['cloud', true]],
  ['cloud', false, ['cloud', false]],
  ['sun', false, ['sun', false]],
  ['fog', false, ['fog', true]],
  ['hail', false, undefined],
  ['hail', true, ['night', true]],
  ['rain', true, ['night', true]],
  ['sun', true, ['night', false]],
])('the sign of %s (night: %s) and whether it loops', (iconIndex, night, expected) => {
  const sign = signOf(iconIndex, night);
  expect(sign && [sign.animation, sign.loop]).toEqual(expected);
});

test.each([
  [{ province: '浙江', city: '杭州', region: '西湖' }, '区', '浙江杭州西湖区'],
  [{ city: 'Hangzhou', region: 'Xihu' }, 'District', 'Hangzhou Xihu District'],
  [{ city: 'Hangzhou', region: 'Xihu' }, '-Bezirk', 'Hangzhou Xihu-Bezirk'],
  [{ city: 'Hangzhou' }, 'District', 'Hangzhou'],
  [{}, 'District', ''],
])('the place %o', (place, district, expected) => expect(placeOf(place, district)).toBe(expected));
