import { describe, expect, test } from 'vitest';
import type { Write } from '#/core/home/control';
import type { textNow } from '#/locales/text';
import { deviceWith } from './testing';
import { tileState, toggle } from './tileState';

const t: typeof textNow = (key, values) => `${key} ${values?.value}`;
const state = (...given: Parameters<typeof deviceWith>) => tileState(...deviceWith(...given), t);
const percent = (value: number) => `brightness_percent ${value}`;
const on = { switch: 'true' };
const off = { switch: 'false' };

describe('what a tile shows', () => {
  test.each([
    ['defaultlight', { ...on, bright: '60' }, true, percent(60), 0.68],
    ['defaultlight', { ...off, bright: '60' }, false, 'off undefined', 1],
    ['defaultlight', { ...on, bright: '0' }, false, 'off undefined', 1],
    ['defaultlight', { ...on, bright: '0.5' }, true, percent(0.5), 0.204],
    ['defaultlight', on, true, '', 1],
    ['ajustlight', { bright: '50' }, true, percent(50), 0.6],
    ['ajustlight', { ...on, dimgear: '3' }, true, 'brightness_gear 3', 0.224],
    ['colorlight', { ...on, lightmode: '3', rgb: '#FFFFFF', bright: '0' }, true, percent(100), 1],
    ['colorlight', { ...on, lightmode: '1', rgb: '#FFFFFF', bright: '25' }, true, percent(25), 0.4],
    ['colorlight_bw', { ...on, rgb: '000000' }, false, '', 1],
    ['defaultfreshair', { ...off, in_wind_speed2: 'Low' }, false, 'off undefined', 1],
  ])('a %s with %o', (kind, values, lit, info, opacity) => {
    expect(state(kind, values)).toMatchObject({ on: lit, awake: lit, alarming: false, info, iconOpacity: expect.closeTo(opacity) });
  });

  test.each([
    [1, 100, '100', 100],
    [10, 100, '100', 100],
    [0, 255, '128', 50],
    [0, 100, '140', 100],
  ])('on a range from %d to %d, %s is %d %%', (minVal, maxVal, bright, shown) => {
    expect(state('templight', { ...on, bright }, { bright: { minVal, maxVal } }).info).toBe(percent(shown));
  });

  test.each([
    ['pm25sensor', 'pm25', '35', 'μg/m³', '优', '35 μg/m³'],
    ['pm25sensor', 'pm25', '35.01', 'μg/m³', '良', '35.01 μg/m³'],
    ['pm25sensor', 'pm25', '251', 'μg/m³', '严重污染', '251 μg/m³'],
    ['tempsensor', 'temp', '-3', '℃', '寒冷', '-3 ℃'],
    ['tempsensor', 'temp', 'warm', '℃', undefined, '0 ℃'],
    ['tempsensor', 'temp', '70', '°F', undefined, '70 °F'],
    ['tempsensor', 'temp', '21.456', '', undefined, '21.46 ℃'],
    ['humsensor', 'hum', '', '%', undefined, undefined],
    ['tvocsensor', 'tvoc', '1', '', undefined, '1 mg/m³'],
  ])('a %s whose %s is "%s" %s', (kind, funNo, value, unit, level, reading) => {
    const shown = state(kind, { [funNo]: value }, { [funNo]: { unit } });
    expect([shown.badge?.name, shown.reading, shown.awake]).toEqual([level, reading, true]);
  });

  test.each([
    ['doorsensor', 'separate'],
    ['winsensor', 'separate'],
    ['gassensor', 'triggered'],
    ['emebutton', 'triggered'],
  ])('a %s tells in words that it has something to tell', (kind, word) => {
    expect(['true', 'false'].map((status) => state(kind, { status }).info)).toEqual([`${word} undefined`, '']);
  });

  test('the battery gives way to a badge', () => {
    const battery = (hum: string) => state('humsensor', { hum, battery: '12' }, { hum: { unit: '%' } }).battery;
    expect([battery(''), battery('40'), state('panel_knob_6', { energy: '80' }).battery]).toEqual([12, undefined, 80]);
  });

  test('kinds with a rule of their own, and those that have no off', () => {
    expect(state('commonseqpower', { standby: 'true' }).on).toBe(true);
    expect(state('seqpower', { channelswitch: 'true' })).toMatchObject({ on: false, awake: false, switchable: false });
    expect(tileState({ pageType: 'common_switch' }, { switch: '1' }, t).on).toBe(true);
    expect(state('new_appliance', off)).toMatchObject({ awake: true, switchable: false, color: '#0096FF' });
    expect(tileState(...deviceWith('tesla', {}), t, { given: false })).toMatchObject({ awake: false, color: '#CB0000' });
    expect(tileState(...deviceWith('defaultlight', { ...on, bright: '0' }), t, { plain: true })).toMatchObject({ on: true, info: '' });
  });
});

describe('what its switch sends', () => {
  const spoken = ({ funNo, value, hold, storeOnly }: Write) => `${storeOnly ? 'show' : 'send'} ${funNo} ${value}${hold ? ' held' : ''}`;
  const white = { lightmode: '1', temp: '3000', rgb: '#000000', bright: '0' };
  const colour = { ...white, lightmode: '3' };

  test.each([
    ['defaultplug', { plug_status: '1' }, 'send plug_status 0 held'],
    ['defaultplug', { plug_status: '0' }, 'send plug_status 1 held'],
    ['defaultplug', { plug_status: '0', ...on }, 'send switch false held'],
    ['seqpower', { standby: 'false' }, 'send standby true held'],
    ['commonplug', { ...off, lastbright: '60' }, 'send switch true'],
    ['defaultlight', { ...on, bright: '60' }, 'send switch false'],
    ['defaultlight', { ...off, bright: '0', lastbright: '60' }, 'show bright 60 held, send switch true'],
    ['defaultlight', { ...off, bright: '0', lastbright: '1', lastdimgear: '3' }, 'show bright 3 held, send switch true'],
    ['defaultlight', { ...off, bright: '0' }, 'send switch true'],
    ['colorlight', { ...white, ...on, bright: '40' }, 'send bright 0 held'],
    ['colorlight', { ...white, ...off, lastbright: '40' }, 'send bright 40 held, show switch true'],
    ['colorlight', { ...white, ...off, lastbright: '0' }, 'send bright 100 held, show switch true'],
    ['colorlight', { ...white, ...off, bright: '40' }, 'send switch true'],
    ['colorlight', { ...colour, ...on, rgb: '#00FF00' }, 'send rgb #000000 held'],
    ['colorlight', { ...colour, ...off, lastcolor: '#004080' }, 'send rgb #004080 held, show switch true'],
    ['colorlight', { ...colour, ...off, lastcolor: '#000000' }, 'send rgb #FF0000 held, show switch true'],
    ['colorlight', { ...colour, ...on, bright: '40' }, 'send rgb #FF0000 held, show switch true'],
    ['colorlight', { ...white, ...on, rgb: '#00FF00' }, 'send bright 100 held, show switch true'],
    ['colorlight_bw', { ...colour, ...off }, 'send rgb #FF0000 held, show switch true'],
  ])('a %s with %o', (kind, values, writes) => {
    const given = deviceWith(kind, values, { bright: { minVal: 1 } });
    expect(
      toggle(...given, { seenColor: '#800000' })
        .map(spoken)
        .join(', '),
    ).toBe(writes);
  });
});
