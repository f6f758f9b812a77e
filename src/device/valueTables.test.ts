import { expect, test } from 'vitest';
import { getConfigDec, modeConfig, windSpeedConfig } from './climateModes';
import { getBoolFunNoIcon, getFunNoIconMap } from './funIcons';

test.each([
  ['2', modeConfig, 'mode_cold'],
  [23, modeConfig, 'unknown'],
  ['', modeConfig, 'unknown'],
  [4, windSpeedConfig, 'no_wind'],
  [1, [modeConfig.cold, modeConfig.hot], 'mode_hot'],
  [1, {}, 'unknown'],
  [1, undefined, ''],
])('the value %j is named by its table (%#)', (value, table, key) => {
  expect(getConfigDec(value, table, String)).toBe(key);
});

test.each<[Parameters<typeof getFunNoIconMap>, string, string | undefined]>([
  [['mode', '6', 'hor1', 'sjfreshair'], '0', 'aircon_mode_wind'],
  [['status', '12', 'default'], '1', undefined],
  [['status', '12', 'ver2'], '1', 'curtion_up'],
  [['mode', '8', 'null', 'sjfreshair'], '7', 'freshair_auto'],
  [['status', '12', '', 'hor1'], '1', undefined],
  [['mode', '', '', 'kavra_fan'], 'storm', 'fan_wind_mode_circulate'],
])('%j shows %s as %s', (device, value, glyph) => {
  expect(getFunNoIconMap(...device)?.[value]).toBe(glyph);
});

test('only some switches have a glyph', () => {
  expect(['eco', 'switch', 'constructor'].map(getBoolFunNoIcon)).toEqual(['aircon_mode_eco', undefined, undefined]);
});
