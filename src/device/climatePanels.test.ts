import { describe, expect, test } from 'vitest';
import type { FunKey } from '#/service/funKey';
import { nextValue, type StepRule } from './climate';
import { filterChangeLine, filterLife, filterScreens, nextHumidity, pm25Level } from './climateAir';
import { modeOf, sweepOptions, temperatureParts } from './climateAirCon';
import { changeTemperature, featuresOf, toggleEnergySaver, toggleFeature, type Outcome } from './climateKavra';
import type { Translate } from './climateOptions';
import { deviceWith } from './testing';

/** Gives keys back, so that a test sees which text was chosen. */
const t: Translate = (key, values) => (values ? `${key}(${values.value1})` : key);

test.each<[StepRule, string | undefined, object, number | undefined, number | undefined]>([
  ['scaled', '22.5', { scale: 1 }, 22, 23],
  ['scaled', '22.5', {}, 21, 23],
  ['plain', '22.5', {}, 22, 23],
  ['unit', '22.5', { scale: 1 }, 21, 23],
  ['whole', '22.9', {}, 21.5, 22.5],
  ['scaled', undefined, {}, undefined, 17],
  ['plain', '30', {}, 29.5, undefined],
])('a %s step from %s with %o leads to %s and %s', (rule, value, facts, down, up) => {
  const [device] = deviceWith('', {}, { level: { step: 0.5, ...facts } });
  const next = (direction: 1 | -1) => nextValue(device, 'level', value, direction, rule, { min: 16, max: 30, step: 0.5 });
  expect([next(-1), next(1)]).toEqual([down, up]);
});

describe('an air conditioner', () => {
  test('reads a missing mode as fan and an unknown one as automatic', () => {
    expect([undefined, '23', '7'].map((value) => modeOf(value).name)).toEqual(['wind', 'auto', 'arefaction']);
  });

  test('offers its sweeps in the fixed order, others first', () => {
    const names = { 0: 'Off', 1: 'Top', 9: 'Odd', 16: 'Swing' };
    const device = { funList: [{ funNo: 'sweep', validVals: Object.keys(names) }], mapFunValShowNames: { sweep: names } };
    expect(sweepOptions(device).map(({ value }) => value)).toEqual(['9', '0', '16', '1']);
  });

  test('writes a temperature with its decimals', () => {
    const written = [temperatureParts(24), temperatureParts(24.25), temperatureParts(24.25, 1), temperatureParts(24.5, 0)];
    expect(written.map((parts) => parts.join(''))).toEqual(['24.0', '24.25', '24.2', '24']);
  });
});

describe('a Kavra air conditioner', () => {
  const said = ({ tip, writes }: Outcome) => tip ?? writes.map(({ funNo, value }) => `${funNo}=${value}`).join(' ');
  const feature = (funNo: FunKey) => ({ funNo, icon: 'aircon_mode_eco' }) as const;

  test.each([
    [{ switch: 'false', mode: '2' }, 'dry', 'kv_aircon_off_tip'],
    [{ switch: 'false', mode: '2' }, 'screen_display', 'screen_display=true'],
    [{ switch: 'true', mode: '1' }, 'dry', 'kv_try_tip'],
    [{ switch: 'true', mode: '7', dry: 'true' }, 'dry', 'dry=false'],
    [{ switch: 'true', mode: '2' }, 'ea_heat', 'kv_heat_tip'],
    [{ switch: 'true', mode: '2', indirect_wind: '1' }, 'indirect_wind', 'indirect_wind=0'],
  ] as const)('with %o, %s gives %s', (values, funNo, outcome) => {
    expect(said(toggleFeature(values, feature(funNo), t))).toBe(outcome);
  });

  test.each([
    [{ mode: '2', comfort_power_save: 'true' }, 'eco=true comfort_power_save=false'],
    [{ mode: '2', eco: 'true' }, 'eco=false comfort_power_save=false'],
    [{ mode: '1' }, 'ECOkv_cold_tip'],
  ])('with %o, ECO gives %s', (values, outcome) => {
    expect(said(toggleEnergySaver(values, feature('eco'), t))).toBe(outcome);
  });

  test.each([
    [{ switch: 'false', mode: '2', settemp: '26' }, 'kv_aircon_off_tip'],
    [{ switch: 'true', mode: '0', settemp: '26' }, 'wind_mode_not_adjustable'],
    [{ switch: 'true', mode: '2', settemp: '26' }, 'settemp=26.5'],
    [{ switch: 'true', mode: '2', settemp: '30' }, ''],
  ])('with %o, warmer gives "%s"', (values, outcome) => {
    expect(said(changeTemperature(...deviceWith('kavra_aircon', values), 1, t))).toBe(outcome);
  });

  test('has each sweep either as a switch or as a list', () => {
    const [device] = deviceWith(
      'kavra_aircon',
      {},
      { udsweep: { valType: '2' }, lrsweep: { valType: '1' }, indirect_wind: { valType: '2' } },
    );
    const { airFlows, sweepLists } = featuresOf(device);
    expect([airFlows, sweepLists].map((list) => list.map(({ funNo }) => funNo))).toEqual([['lrsweep', 'indirect_wind'], ['udsweep']]);
  });
});

describe('a fresh-air unit', () => {
  test('rates PM2.5 by its whole number', () => {
    expect([undefined, '34', '35', '75', '149.9', '150'].map(pm25Level)).toEqual([0, 0, 1, 2, 2, 3]);
  });

  test.each([
    ['Fresh air、', 'Fresh air、PM2.5'],
    ['Frischluft', 'Frischluft、PM2.5'],
    ['Air neuf, ', 'Air neuf、PM2.5'],
  ])('names the filter "%s" with one separator and all its letters', (name, names) => {
    const translate: Translate = (_key, values) => values?.value1 ?? name;
    expect(filterChangeLine({ xf_filter_warn: 'true', pm25_filter_warn: 'true', cx_filter_warn: 'false' }, translate)).toBe(names);
  });

  test('has a filter line while any filter warns, also the one without a name', () => {
    expect([filterChangeLine({}, t), filterChangeLine({ zx_filter_warn: 'true' }, t)]).toEqual(['', 'combined_filter_change_value1( )']);
  });

  test('lists the screens that have a flag, or four', () => {
    const shares = (values: Record<string, string>) => filterScreens(values).map(({ percent }) => percent);
    expect(shares({ air_mesh2: '{"1":"72","2":54,"3":9}', air_mesh_tip: '{"1":false,"2":true}' })).toEqual([72, 54]);
    expect(shares({ air_mesh2: 'broken', air_mesh_tip: 'broken' })).toEqual([0, 0, 0, 0]);
  });

  test("works out a filter's life, also from broken text", () => {
    const lives = ['{"remain":112,"alarm":180}', '{"remain":5,"alarm":0}', '{'].map(filterLife);
    expect(lives.map(({ days, percent }) => [days, percent])).toEqual([
      [112, 62],
      [5, 0],
      [0, 0],
    ]);
  });
});

test.each([
  [40, undefined, 45],
  [60, 55, 100],
  [100, 60, undefined],
  [0, undefined, 40],
])('a humidifier at %d steps to %s and %s', (percent, down, up) => {
  const range = { min: 40, max: 100, step: 5 };
  expect([nextHumidity(percent, -1, range), nextHumidity(percent, 1, range)]).toEqual([down, up]);
});
