import { expect, test } from 'vitest';
import { chooseGesture, readDisplay, writeDisplay } from './homeDisplay';

const usual = { controlMode: '1', detailMode: '2', homeState: true, homeAiBanner: true } as const;

test.each([
  [undefined, usual],
  ['{"controlMo', usual],
  ['null', usual],
  ['{"controlMode":"","homeState":"yes"}', usual],
  ['{"controlMode":2,"detailMode":3,"homeState":"0"}', { ...usual, controlMode: '2', detailMode: '3', homeState: false }],
  ['{"homeAiBanner":0}', { ...usual, homeAiBanner: false }],
])('the stored text %s is read', (text, state) => expect(readDisplay(text)).toEqual(state));

test('flags are stored as "1" and "0", and unknown keys are kept', () => {
  const state = { ...readDisplay('{"later":7}'), homeState: false };
  expect(JSON.parse(writeDisplay(state))).toEqual({ later: 7, controlMode: '1', detailMode: '2', homeState: '0', homeAiBanner: '1' });
});

test.each([
  ['1', '2', 'controlMode', '2', '21', 'detail_click_mode_auto_switch'],
  ['1', '3', 'detailMode', '1', '21', 'device_control_click_mode_auto_switch'],
  ['1', '3', 'controlMode', '2', '23', undefined],
  ['1', '3', 'controlMode', '3', '33', undefined],
] as const)('gestures %s and %s: %s to %s gives %s', (controlMode, detailMode, field, gesture, both, told) => {
  const { next, notice } = chooseGesture({ ...usual, controlMode, detailMode }, field, gesture);
  expect([next.controlMode + next.detailMode, notice]).toEqual([both, told]);
});
