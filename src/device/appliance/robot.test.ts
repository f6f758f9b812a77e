/*
 * Checks how the robot's text codes become a state, a fault or a name, and what is written for a
 * mode, a list of areas and the washing of the mop.
 */
import { expect, test } from 'vitest';
import { backWashRanges, cleanRoomTasks, limitedBackWash, modeWrites, readBackWash, regionName, robotFault, robotState } from './robot';

/**
 * Returns the key itself, so the expected texts below are keys, not translations.
 */
const t = (key: string) => key;

test('unknown codes still say something and leave the robot usable', () => {
  expect(robotState({ status: '8' })).toMatchObject({ text: '拖布烘⼲中', first: 'start', second: 'base', idle: true });
  expect(robotState({ status: '25' })).toMatchObject({ first: 'pause', second: 'base', idle: true });
  // '07' must not match 7, and 'constructor' must not find what every object inherits.
  for (const status of [undefined, '0', '07', 'constructor']) expect(robotState({ status: status! }).text).toBe('未知状态');
  expect([undefined, '0', '68', '42', '52'].map((fault) => robotFault({ fault: fault! }, t))).toEqual([
    undefined,
    undefined,
    undefined,
    '水泵异常',
    '未知异常',
  ]);
});

test('strong suction takes the fine route unless the robot only mops; the chosen mode is not sent again', () => {
  const sent = (mode: string, suction: string) =>
    modeWrites({ switch_sweepmop: '2', suction_setting: suction }, mode).map(({ funNo, value }) => `${funNo}=${value}`);
  // The device is at mode '2', so both the route and the new mode are written, the route first.
  expect(sent('0', '3')).toEqual(['clean_route=2', 'switch_sweepmop=0']);
  expect(sent('1', '3')).toEqual(['switch_sweepmop=1']);
  expect(sent('2', '1')).toEqual([]);
});

test('areas are cleaned in the order in which they were picked', () => {
  expect(cleanRoomTasks(['7', '3'], '2')).toBe(
    '[{"areaId":"7","times":1,"cleanMode":2,"mopMode":0,"order":1},{"areaId":"3","times":1,"cleanMode":2,"mopMode":0,"order":2}]',
  );
  // `type` counts from 1 but `index` from 0, so type 2 with index 1 is the second bedroom. A type
  // beyond the list is a plain room, and a given name wins over both.
  expect(
    [
      { areaId: 1, type: 2, index: 1 },
      { areaId: 2, type: 99 },
      { areaId: 4, type: 4, index: 0 },
      { areaId: 3, name: 'Den' },
    ].map((area) => regionName(area, t)),
  ).toEqual(['bedroom2', 'room1', 'kitchen1', 'Den']);
});

test('a very wet mop is washed at least every 20 minutes or square metres', () => {
  // With type '2' the single stored interval is a time, so the area takes the usual 10.
  const wash = readBackWash({ back_wash_type: '2', backwash_area_or_time: '30' });
  expect(wash).toEqual({ type: '2', area: 10, time: 30 });
  expect(limitedBackWash(wash, 26)).toEqual(wash);
  // One interval above 20 sets both to 20, so the area rises from 10 here.
  expect(limitedBackWash(wash, 27)).toEqual({ type: '2', area: 20, time: 20 });
  expect(backWashRanges(27).area.max).toBe(20);
});
