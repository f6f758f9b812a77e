import { expect, test } from 'vitest';
import type { HeaterTimer } from '#/service/kavra';
import { gasHeaterState, tapCloudCard } from './gasHeater';
import { checkConflict, freeSlot, newTimer, readSlots, repeatOf, timerRefusal } from './gasHeaterTimers';

test.each([
  [{ mode: '0', cloud_mode: '2' }, { send: 2 }, false, '39℃'],
  [{ mode: '0', cloud_mode: '7', kitchen_smart_switch: 'true' }, { send: 8 }, true, undefined],
  [{ mode: '3', cloud_mode: '8' }, { send: 8 }, false, undefined],
  [{ mode: '3', cloud_mode: '6', cus_tem: '41' }, { send: 8 }, true, '41℃'],
  [{ mode: '3', cloud_mode: '6' }, { send: 8 }, true, undefined],
  // After a mode was left there is none to send again.
  [{ mode: '0', cloud_mode: '8' }, 'choose', false, undefined],
  [{}, 'choose', false, undefined],
  [{ work_state: '2', mode: '0', cloud_mode: '2' }, { refuse: 'heating_cannot_select_mode' }, false, '39℃'],
] as const)('a tap on the ready-made temperatures with %o', (values, outcome, active, degrees) => {
  expect(tapCloudCard(values)).toEqual(outcome);
  const state = gasHeaterState(values);
  // The card names what is active, and the name opens the list.
  expect([state.active, !!state.named, state.degrees]).toEqual([active, active, degrees]);
});

const weekdays = [true, true, true, true, true, false, false];

function timer(timerNumber: number, from: string, to: string, repeatDays: readonly boolean[] = weekdays): HeaterTimer {
  const [startTimeHour = 0, startTimeMin = 0, endTimeHour = 0, endTimeMin = 0] = `${from}:${to}`.split(':').map(Number);
  return { ...newTimer(timerNumber), repeatDays, startTimeHour, startTimeMin, endTimeHour, endTimeMin };
}

const once = weekdays.map(() => false);
const weekend = weekdays.map((on) => !on);

test.each<[one: HeaterTimer, other: HeaterTimer, conflict: boolean]>([
  [timer(1, '08:00', '09:00'), timer(2, '09:00', '10:00'), true],
  [timer(1, '08:00', '09:00'), timer(2, '09:01', '10:00'), false],
  [timer(1, '22:00', '06:00'), timer(2, '05:00', '07:00'), true],
  [timer(1, '22:00', '06:00'), timer(2, '07:00', '08:00'), false],
  [timer(1, '23:00', '01:00'), timer(2, '22:30', '00:30'), true],
  [timer(1, '08:00', '09:00'), timer(2, '08:00', '09:00', weekend), false],
  [timer(1, '08:00', '09:00', once), timer(2, '08:00', '09:00'), false],
  [timer(1, '08:00', '09:00', once), timer(2, '08:30', '09:00', once), true],
  [timer(1, '08:00', '09:00'), timer(1, '08:00', '09:00'), false],
  [timer(1, '08:00', '09:00'), { ...timer(2, '08:00', '09:00'), enable: false }, false],
])('%o and %o', (one, other, conflict) => {
  expect(checkConflict(one, [other])).toBe(conflict);
});

test('a one-off timer means today; an empty period and a fifth timer are refused', () => {
  expect(timerRefusal(timer(1, '08:00', '09:00', once), [], 480)).toBe('gas_time_one_confilct');
  expect(timerRefusal(timer(1, '08:01', '09:00', once), [], 480)).toBeUndefined();
  expect(timerRefusal(timer(1, '08:00', '08:00'), [], 0)).toBe('gas_time_start_end_conflict');
  const slots = [1, 2, 3].map((slot) => timer(slot, '08:00', '09:00'));
  expect(freeSlot([...slots, newTimer(4), newTimer(5)])).toBe(4);
  expect(freeSlot([...slots, timer(4, '10:00', '11:00'), newTimer(5)])).toBeUndefined();
  expect(freeSlot(slots)).toBeUndefined();
  const [bare] = readSlots([{ timerNumber: 2, startTimeHour: 6 }]);
  expect([repeatOf(bare!), bare!.enable]).toEqual(['execute_once', false]);
});
