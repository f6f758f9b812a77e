import { afterEach, describe, expect, test, vi } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';
import type { DeviceRecord, FloorRecord } from '#/service/records';
import { chipsOf, meaningOf } from './chips';
import { groupsOf, rowsOf } from './groups';

const MUSIC = '5';
const COOLING = '6';
const LIGHT = '10';
const MOVIE = '16';

test.each([
  ['three lights on', 'abc', '', ['abc', true]],
  ['all switched off from the strip', '', 'abc', ['abc', false]],
  ['one of them on again', 'a', 'abc', ['abc', false]],
  ['another one on', 'ad', 'abc', ['d', true]],
  ['nothing', '', '', undefined],
])('the chip of %s', (_, running, off, expected) => {
  const [chip] = chipsOf({ [LIGHT]: running.split('') }, { [LIGHT]: off.split('') });
  expect(chip && [chip.devices.join(''), chip.switchStatus]).toEqual(expected);
});

test('chips stand in the order of their categories', () => {
  const chips = chipsOf({ [MOVIE]: ['m'], [LIGHT]: ['l'], [MUSIC]: [], [COOLING]: ['c'] }, { [MUSIC]: ['s'] });
  expect(chips.map(({ cid }) => cid)).toEqual([MUSIC, COOLING, LIGHT, MOVIE]);
});

test.each([
  ['1', '2', 'switch', 'list'],
  ['2', '1', 'list', 'switch'],
  ['1', '1', 'list', undefined],
  ['3', '3', undefined, undefined],
] as const)('control %s and detail %s: a tap does %s, a long press %s', (controlMode, detailMode, tap, longPress) => {
  expect([meaningOf('1', { controlMode, detailMode }), meaningOf('2', { controlMode, detailMode })]).toEqual([tap, longPress]);
});

describe('the way back', () => {
  afterEach(() => void vi.useRealTimers());

  async function runningHome() {
    const phone = await startPhone({
      load: async () => ({
        ...(await import('./switchedOff')),
        ...(await import('#/core/home/control')),
        ...(await import('#/core/home/devices')),
        ...(await import('#/core/home/running')),
      }),
    });
    vi.useFakeTimers();
    phone.setHomeId('A');
    const categories = { a: LIGHT, b: LIGHT, c: COOLING };
    phone.mergeDevices(Object.entries(categories).map(([uuid, categoryId]) => ({ uuid, categoryId })));
    for (const uuid of Object.keys(categories)) phone.applyWrites(uuid, [{ funNo: 'switch', value: true }]);
    const count = phone.createRunningList();
    const chipsAfter = (ms: number) => {
      vi.advanceTimersByTime(ms);
      return chipsOf(count(), phone.getSwitchedOff()).map(
        ({ devices, switchStatus }) => `${devices.join('')} ${switchStatus ? 'on' : 'off'}`,
      );
    };
    return { ...phone, chipsAfter };
  }

  test('each category has its own ten seconds, and no chip returns', async () => {
    const { switchCategory, chipsAfter } = await runningHome();
    switchCategory(LIGHT, ['a', 'b'], false);
    expect(chipsAfter(4000)).toEqual(['c on', 'ab off']);
    switchCategory(COOLING, ['c'], false);
    expect(chipsAfter(5999)).toEqual(['c off', 'ab off']);
    expect(chipsAfter(1)).toEqual(['c off']);
    expect(chipsAfter(4000)).toEqual([]);
  });

  test('taken back, the same devices run and the chip stays', async () => {
    const { switchCategory, chipsAfter } = await runningHome();
    switchCategory(LIGHT, ['a', 'b'], false);
    switchCategory(LIGHT, ['a', 'b'], true);
    expect(chipsAfter(20_000)).toEqual(['c on', 'ab on']);
  });

  test('a second switching off starts the time anew', async () => {
    const { switchCategory, chipsAfter } = await runningHome();
    switchCategory(LIGHT, ['a'], false);
    expect(chipsAfter(6000)).toEqual(['c on', 'b on']);
    switchCategory(LIGHT, ['b'], false);
    expect(chipsAfter(9999)).toEqual(['c on', 'b off']);
    expect(chipsAfter(1)).toEqual(['c on']);
  });

  test('a light that was switched on again elsewhere has its chip afterwards', async () => {
    const { switchCategory, applyWrites, chipsAfter } = await runningHome();
    switchCategory(LIGHT, ['a', 'b'], false);
    applyWrites('a', [{ funNo: 'switch', value: true }]);
    expect(chipsAfter(10_000)).toEqual(['c on', 'a on']);
  });

  test('a light that has refused to go out is counted as on, and the others are not switched on again', async () => {
    const { switchCategory, handleDeviceReport, revertControls, emitMsg, chipsAfter } = await runningHome();
    const report = (deviceId: string, value: boolean) => handleDeviceReport({ deviceId, funs: { switch: String(value) } });
    for (const deviceId of 'abc') report(deviceId, true);
    switchCategory(LIGHT, ['a', 'b'], false);
    report('b', false);
    // After any refusal in the home all devices show what they have reported last.
    for (const deviceId of 'bc') revertControls(deviceId);
    await Promise.resolve();
    expect(chipsAfter(0)).toEqual(['c on', 'ab off']);
    revertControls('a');
    await Promise.resolve();
    expect(chipsAfter(0)).toEqual(['c on', 'a on']);

    switchCategory(LIGHT, ['a'], false);
    // It may say first that it is still on, as a slow one does.
    report('a', true);
    await Promise.resolve();
    expect(chipsAfter(0)).toEqual(['c on', 'a off']);
    emitMsg('control_refused');
    emitMsg('device_fun_val_refresh_a', {});
    await Promise.resolve();
    expect(chipsAfter(0)).toEqual(['c on', 'a on']);
  });

  test('it ends with the home', async () => {
    const { switchCategory, setHomeId, chipsAfter } = await runningHome();
    switchCategory(LIGHT, ['a', 'b'], false);
    setHomeId('A');
    expect(chipsAfter(0)).toEqual(['c on', 'ab off']);
    setHomeId('B');
    expect(chipsAfter(0)).toEqual([]);
  });
});

test('running devices are grouped by the names of floor and room', () => {
  const rooms = [
    { uuid: '1', name: 'Hall' },
    { uuid: '2', name: 'Bath' },
    { uuid: '3', name: 'Hall' },
  ];
  const floors: FloorRecord[] = [{ uuid: 'f', name: 'Ground', rooms }];
  const devices: DeviceRecord[] = Object.entries({ a: '1', b: '2', c: '3', d: '9' }).map(([uuid, roomId]) => ({ uuid, roomId }));
  const grouped = (known: FloorRecord[]) =>
    groupsOf(['b', 'gone', 'c', 'd', 'a'], devices, known).map((group) => [group.room, group.devices.map(({ uuid }) => uuid).join('')]);
  expect(grouped(floors)).toEqual([
    ['Ground - Bath', 'b'],
    ['Ground - Hall', 'ca'],
    ['', 'd'],
  ]);
  expect(grouped([])).toEqual([['', 'bcda']]);
});

test('rooms with one small tile share a row, and a room with more has its own', () => {
  const groups = ['a', 'bb', 'c', 'd', 'e'].map((room) => ({ room, label: room, devices: [] }));
  const rows = (places: number) =>
    rowsOf(groups, places, ({ room }) => room.length === 1).map((row) => row.map(({ room }) => room).join(''));
  expect([rows(2), rows(4)]).toEqual([
    ['ac', 'bb', 'de'],
    ['acde', 'bb'],
  ]);
});
