import { expect, test } from 'vitest';
import { textNow } from '#/locales/text';
import { numbersOf, wheelsFrom } from './moment';
import { readEnds, type TimeEnd } from './codec';
import { delayText, endText } from './texts';
import type { DeviceRecord } from '#/service/records';
import { actionText, canBeTimed, draftOf, editedTimer, newTimer, type TimerDraft } from './timer';
import { wheelsOf } from './wheels';

const lamp = { categoryId: '10' };
const fresh = newTimer('lamp', true);

test.each<[Partial<TimerDraft>, object]>([
  [{}, { timeLimit: '0', timeType: '0', repeatType: 0, repeatDays: '-1', funNo: 'switch', funVal: 'true' }],
  [
    { start: { kind: 'clock', ms: 27_000_000 }, repeatType: 1, days: [3] },
    { timeLimit: '27000000', repeatType: 1, repeatDays: '-1' },
  ],
  [
    { start: { kind: 'sunset', ms: -900_000 }, repeatType: 2, days: [4, 0] },
    { timeLimit: '-900000', timeType: '2', repeatDays: '0,4' },
  ],
])('a new timer with %j', (change, saved) => {
  expect(editedTimer(fresh, { ...draftOf(fresh), ...change }, lamp, true)).toMatchObject(saved);
});

test('a period keeps its end, and an offset that the wheel lacks stays', () => {
  const period = { ...fresh, valType: 1, timeLimit: '-2700000|79230000', timeType: '20', repeatType: 2, repeatDays: '0,6' };
  expect(editedTimer(period, draftOf(period), lamp, true)).toEqual(period);
});

const status = { funNo: 'status', validVals: ['0', '1', '2'] };
const power = { funNo: 'switch', canControl: true };

// prettier-ignore
test.each<[what: string, device: Partial<DeviceRecord> | undefined, can: boolean, off: string]>([
  ['a curtain',                         { pageType: 'double_curtain', categoryId: '12', funList: [status] },               true,  'status=2'],
  ['one whose values are not told',     { pageType: 'double_curtain', categoryId: '12', funList: [{ funNo: 'status' }] },  true,  'status=2'],
  ['one whose functions are not known', { categoryId: '12' },                                                              true,  'status=2'],
  ['a window',                          { pageType: 'win_hor', categoryId: '', funList: [status] },                        true,  'status=2'],
  ['a screen for films',                { pageType: 'elecscreen', categoryId: '16', funList: [status] },                   true,  'status=2'],
  ['a lamp',                            { pageType: 'templight', categoryId: '10', funList: [power] },                     true,  'switch=false'],
  ['a kind that is new to us',          { pageType: 'flux_capacitor', funList: [power, status] },                          true,  'switch=false'],
  ['a device without a record',         undefined,                                                                         true,  'switch=false'],
  ['a curtain with two layers',         { pageType: 'daynightcurtain', categoryId: '12', funList: [{ funNo: 'day_status' }] }, false, 'status=2'],
  ['a power sequencer',                 { pageType: 'seqpower', categoryId: '16', funList: [{ funNo: 'standby' }] },       false, 'switch=false'],
  ['a fridge that only tells its state', { pageType: 'kavra_fridge', funList: [{ ...power, canControl: false }] },         false, 'switch=false'],
])('%s: %j can be timed: %s, and "off" is %s', (_, device, can, off) => {
  expect(canBeTimed(device)).toBe(can);
  const { funNo, funVal } = editedTimer(newTimer('1', false), draftOf(fresh), device, false);
  expect(`${funNo}=${funVal}`).toBe(off);
});

test.each([
  [{ categoryId: '12' }, 'Scheduled opening'],
  [{ pageType: 'elecscreen', categoryId: '16' }, 'Scheduled opening'],
  [{ pageType: 'win_hor' }, 'Scheduled opening'],
  [{ pageType: 'auto_door_ver' }, 'Scheduled opening'],
  [{ pageType: 'eletap' }, 'Scheduled opening'],
  [{ pageType: 'templight', categoryId: '10' }, 'Scheduled on'],
  [undefined, 'Scheduled on'],
])('a timer of %j is called "%s"', (device, name) => expect(actionText(textNow, device, true)).toBe(name));

test('a timer that closes goes on doing so while its device is not known', () => {
  const stored = { ...fresh, funNo: 'status', funVal: '2' };
  for (const device of [undefined, { pageType: 'win_hor' }])
    expect(editedTimer(stored, draftOf(stored), device, false)).toMatchObject({ funNo: 'status', funVal: '2' });
});

test("last year's date stays on the wheels when somebody looks at it in January", () => {
  const shown = numbersOf(new Date(2025, 11, 30, 8, 15).getTime());
  expect(wheelsFrom(2026, shown[0]).every((rows, wheel) => rows.includes(shown[wheel]!))).toBe(true);
});

test('"-1" and nothing are no weekday', () => {
  expect(['-1', ''].map((repeatDays) => draftOf({ ...fresh, repeatDays }).days)).toEqual([[], []]);
});

test.each([
  ['27000000', '0', '07:30'],
  ['0', '1', 'Sunrise: Immediately'],
  ['600000', '1', 'Sunrise: 10 min later'],
  ['-2700000', '2', 'Sunset: 45 min earlier'],
  ['soon', '', '00:00'],
])('%s of kind %s reads %s', (timeLimit, timeType, text) => expect(endText(textNow, readEnds({ timeLimit, timeType })[0])).toBe(text));

test.each([
  [undefined, 'Run at once'],
  [1500, 'After 1.5 s'],
  [60_000, 'After 1 min'],
  [61_100, 'After 1 min 1.1 s'],
  [3_600_000, 'After 1 h'],
  [65 * 60_000, 'After 1 h 5 min'],
])('a delay of %s ms reads %s', (ms, text) => expect(delayText(textNow, ms)).toBe(text));

test.each<[TimeEnd, string[]]>([
  [{ kind: 'clock', ms: 27_000_000 }, ['07 h', '30 min']],
  [{ kind: 'sunset', ms: -1_800_000 }, ['Sunset', '30 min earlier']],
  [{ kind: 'sunrise', ms: 1_800_000 }, ['Sunrise', '30 min later']],
])('the wheels open on %j and give it back', (end, rows) => {
  const { columns, start, endAt } = wheelsOf(textNow, end);
  expect(start.map((row, wheel) => columns[wheel]?.[row])).toEqual(rows);
  expect(endAt(start)).toEqual(end);
});
