import { expect, test } from 'vitest';
import { lockIsOpen, lockIsOperable, lockStep } from './lock';
import { countdownCause, securityCommand, securityState } from './security';

const json = JSON.stringify;

test('a lock is open by a flag or by the state in its JSON', () => {
  const open = ['true', '1', '{"state":1}', '{"state":"true"}'];
  expect([...open, '0', 'false', '', undefined, '{}', '{"state":0}', '{broken'].filter(lockIsOpen)).toEqual(open);
});

const funList = [{ funNo: 'status', canControl: false }, { funNo: 'lock_state' }];
const paired = { funList, properties: { pair_params: '{"uuid":"a"}' } };
const unpaired = { funList, properties: { pair_params: '{"uuid":""}' } };
const allowed = { hasAuthOpen: true };

test.each([
  ['without the right', paired, { showType: 'dsm' }, false, 'refuse', false],
  ['paired', paired, { ...allowed, showType: 'dsm', openType: 1 }, false, 'direct', false],
  ['paired, of another make', paired, allowed, false, 'open', false],
  ['not paired', unpaired, { ...allowed, showType: 'dsm', openType: '1' }, false, 'open', true],
  ['open, and may be locked', unpaired, { ...allowed, canClose: true }, true, 'close', false],
  ['open, and may not', unpaired, allowed, true, 'open', false],
])("a lock's button, %s", (_, lock, info, open, does, needsPassword) => {
  expect(lockStep(lock, info, open)).toEqual({ does, needsPassword });
});

test('a lock whose state is only read has a button while it may be a paired one', () => {
  const operable = [lockIsOperable(paired, undefined), lockIsOperable(paired, allowed), lockIsOperable(unpaired, { showType: 'dsm' })];
  expect(operable).toEqual([true, false, false]);
});

const time = json({ defence: 30, alarm: 12 });

test.each([
  [{}, { phase: 'disarmed', alarming: false }, 'status {"status":1,"type":2}'],
  [{ status: '{broken', time: json({ defence: 0, alarm: 0 }) }, { phase: 'disarmed', alarming: false }, 'status {"status":1,"type":2}'],
  [
    { status: json({ status: 1, type: 2 }), time },
    { phase: 'arming', mode: 'away', alarming: false, delay: 30 },
    'status {"status":0,"type":2}',
  ],
  [{ status: json({ status: 2, type: 1 }) }, { phase: 'armed', mode: 'home', alarming: false }, 'status {"status":0,"type":1}'],
  [
    { status: json({ status: 2, type: 2 }), alarm: json({ level: 2 }), time },
    { phase: 'armed', mode: 'away', alarming: true, delay: 12 },
    'alarm {"level":0,"deviceId":""}',
  ],
])('an alarm with %j', (values, state, sent) => {
  expect(securityState(values)).toEqual(state);
  expect(securityCommand(securityState(values)).map(({ funNo, value }) => `${funNo} ${value}`)).toEqual([sent]);
});

test.each([
  ['{"status":3,"type":2}', 'armed', 'armed', 'away'],
  ['{"status":3,"type":1}', 'arming', 'arming', 'home'],
  ['{"status":3,"type":2}', 'disarmed', 'disarmed', 'away'],
  ['{"status":3,"type":2}', undefined, 'armed', 'away'],
  ['{broken', 'armed', 'armed', 'away'],
  ['{"status":0,"type":2}', 'armed', 'disarmed', undefined],
] as const)('an alarm that reports %s after %s is %s', (status, last, phase, mode) => {
  expect(securityState({ status }, last)).toMatchObject({ phase, mode });
});

test('only the state, the alarm and the time begin a countdown again', () => {
  const restarts = ['status', 'alarm', 'time', 'battery'].filter(
    (key) => countdownCause({ [key]: 'a' }) !== countdownCause({ [key]: 'b' }),
  );
  expect(restarts).toEqual(['status', 'alarm', 'time']);
});
