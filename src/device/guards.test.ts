import { expect, test } from 'vitest';
import { isDoorPassword, lockIsOpen, lockIsOperable, lockPage, lockStep } from './lock';
import { countdownStart, exitCountdown, offeredModes, securityCommand, securityState } from './security';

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
  ['not paired', unpaired, { ...allowed, showType: 'dsm', openType: 1 }, false, 'open', true],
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
  ['{"level":0,"deviceId":""}', false],
  ['{"level":"0.0"}', false],
  ['', false],
  ['{"level":"high","deviceId":"7"}', true],
  ['{"deviceId":"7"}', true],
  ['{"level":null}', true],
])('the report %s is an alarm: %s', (alarm, alarming) => expect(securityState({ alarm }).alarming).toBe(alarming));

test.each([
  ['{"status":3,"type":2}', 'armed', 'armed', 'away'],
  ['{"status":3,"type":1}', 'arming', 'arming', 'home'],
  ['{"status":3,"type":2}', 'disarmed', 'disarmed', 'away'],
  ['{"status":3,"type":2}', undefined, 'disarmed', 'away'],
  ['{broken', 'armed', 'armed', 'away'],
  ['{"status":0,"type":2}', 'armed', 'disarmed', undefined],
] as const)('an alarm that reports %s after %s is %s', (status, last, phase, mode) => {
  expect(securityState({ status }, last)).toMatchObject({ phase, mode });
});

const report = (status: number, defence: number, level = 0) => {
  const values = { status: json({ status, type: 2 }), time: json({ defence, alarm: level * 15 }), alarm: json({ level }) };
  return { ...securityState(values), time: values.time };
};

test.each([
  ['runs on while nothing of it changes', report(1, 30), report(1, 30), undefined, undefined],
  ['follows a new time', report(1, 30), report(1, 12), undefined, 12],
  ['ignores a time of zero', report(1, 30), report(1, 0), undefined, undefined],
  ['begins when somebody else arms', report(0, 30), report(1, 30), undefined, 30],
  ['prefers the own start to a stale time', report(0, 7), report(1, 7), 29, 29],
  ['prefers a fresh time to the own start', report(0, 7), report(1, 30), 10, 30],
  ['does not begin again when the alarm is armed', report(1, 30), report(2, 30), undefined, undefined],
  ['begins with an alarm', report(2, 0), report(2, 0, 1), undefined, 15],
])('the countdown %s', (_, before, now, ownStart, from) => {
  expect(countdownStart(before, now, ownStart)).toBe(from);
});

test('an own arming counts from a second less than the exit delay, or from ten', () => {
  const records = [30, 0].map((confirmDefendTime) => ({ timeMap: { 1: { confirmDefendTime } } }));
  expect([...records, {}, undefined].map(exitCountdown)).toEqual([29, 10, 10, 10]);
});

test('both modes are offered only to arm', () => {
  expect([report(0, 0), report(1, 0), report(2, 0, 1), report(0, 0, 1)].map(offeredModes)).toEqual([
    ['away', 'home'],
    ['away'],
    ['away'],
    [],
  ]);
});

const plain = { funList: [{ funNo: 'status', canControl: true }] };

test.each([
  ['closed', plain, {}, false, { slides: true, button: 'open', temporary: undefined }],
  ['open for good', plain, {}, true, { supported: true, slides: false, button: 'open' }],
  ['open and lockable', plain, { canClose: true }, true, { slides: true, button: 'close' }],
  ['read-only', { funList }, { showType: 'djlock' }, false, { supported: false, button: undefined, temporary: 'djlock', link: undefined }],
  ['unpaired', { funList }, { showType: 'dsm' }, false, { supported: false, button: 'unsupported', link: 'not_connected' }],
  ['paired and open', paired, { showType: 'dsm', canClose: true }, true, { slides: false, button: 'open', link: 'connected' }],
  ['not allowed', plain, { hasAuthOpen: false }, false, { button: undefined }],
])('the page of a lock that is %s', (_, device, info, open, page) => {
  expect(lockPage(device, { hasAuthOpen: true, ...info }, open)).toMatchObject(page);
});

test('a door password is six digits or nothing', () => {
  expect(['', '012345', '12345', '1234567', '12345a', '123.45'].filter(isDoorPassword)).toEqual(['', '012345']);
});
