import { expect, test } from 'vitest';
import { drawingOf, motionOf, slatAngle } from './curtainDrawing';
import { deviceWith } from './testing';

test.each([
  ['defaulthorcurtain', {}, 'twoPanels'],
  ['anglehorcurtain', { properties: { c_show_open_type: '1' } }, 'leftPanel'],
  ['defaulthorcurtain', { properties: { c_show_open_type: '2' } }, 'rightPanel'],
  ['anglevercurtain', { openId: 'ver1' }, 'slatBlind'],
  ['defaultvercurtain', { properties: { c_show_open_type: '1' } }, 'rollerShade'],
  ['noposhorcurtain', { properties: { c_show_open_type: '1' } }, 'still'],
])('a %s with %o is drawn as %s', (pageType, fields, drawing) => expect(drawingOf({ pageType, ...fields })).toBe(drawing));

test.each([
  ['anglehorcurtain', {}, 180, 0],
  ['anglehorcurtain', { angle: '88' }, 85, 95],
  ['anglehorcurtain', { angle: '92' }, 95, 85],
  ['anglehorcurtain', { angle: '10', angle_percent: '50' }, 85, 95],
  ['anglevercurtain', { angle: '30' }, 30, 30],
])('the slats of a %s with %o stand at %i degrees, and at %i when reversed', (kind, given, plain, reversed) => {
  const [device, values] = deviceWith(kind, given);
  expect([slatAngle(device, values), slatAngle({ ...device, properties: { angle_direction: '1' } }, values)]).toEqual([plain, reversed]);
});

test.each([
  ['defaulthorcurtain', { status: '1' }, '1', true, 'opening'],
  ['defaulthorcurtain', { status: '0' }, '1', true, undefined],
  ['defaulthorcurtain', { status: '2' }, '0', true, undefined],
  ['defaulthorcurtain', { status: '2' }, '1', false, undefined],
  ['defaulthorcurtain', { status: '2', position: '5' }, '1', true, undefined],
  ['elecscreen', { status: '2', position: '5' }, '1', true, 'closing'],
])('the loop of a %s with %o, mode %s and a readable status (%s) is %s', (kind, given, mode, canRead, motion) => {
  const [device, values] = deviceWith(kind, given, { status: { canRead } });
  expect(motionOf({ ...device, properties: { anime_show_mode: mode } }, values)).toBe(motion);
});
