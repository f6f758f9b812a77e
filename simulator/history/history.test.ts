import { expect, onTestFinished, test, vi } from 'vitest';
import { toFunKey } from '#/service/funKey';
import { DAY, MINUTE } from '../cloud/calendar';
import { control, report } from '../device/control';
import { fireTimers, watchTimers } from '../device/timers';
import { runScene } from '../scene/run';
import { testHome } from '../testing';

async function house(zone: string) {
  const { world, simulation, caller, tokenOf } = await testHome();
  const home = world.homes[0]!;
  simulation.activity.echo.delayMs = 0;
  for (const device of home.devices) device.timers = [];
  const ask = caller({ token: await tokenOf(), 'X-Timezone': zone });
  const device = (name: string) => home.devices.find((each) => each.name === name)!;
  const { deviceId } = device('Mirror light');
  const save = (fields: object) => ask('saveDeviceTime', { deviceId, funNo: 'switch', funVal: 'true', timeType: '0', ...fields });
  return { home, simulation, ask, device, save, rest: () => expect.poll(() => simulation.activity.writes).toEqual([]) };
}

// From Friday noon to Monday noon in Berlin, where the clocks go forward on Sunday.
test.each([
  ['once', { repeatType: 0, timeLimit: '25200000' }, ['28T06:00 true']],
  ['daily', { repeatType: 1, timeLimit: '25200000' }, ['28T06:00 true', '29T05:00 true', '30T05:00 true']],
  ['before sunset on Sundays', { repeatType: 2, repeatDays: '6', timeType: '2', timeLimit: '-720000' }, ['29T16:00 true']],
  [
    'from Friday night until after sunrise',
    { repeatType: 2, repeatDays: '4', valType: 1, timeType: '01', timeLimit: '82800000|720000' },
    ['27T22:00 true', '28T06:00 false'],
  ],
  ['switched off', { repeatType: 1, status: 2, timeLimit: '0' }, []],
])('a timer: %s', async (_, fields, expected) => {
  const { simulation, device, save } = await house('Europe/Berlin');
  await save(fields);
  const fired = [];
  const start = Date.parse('2026-03-27T11:00Z');
  for (let to = start; to < start + 3 * DAY; to += 30 * MINUTE) {
    fireTimers(simulation, to - 30 * MINUTE, to);
    for (const write of simulation.activity.writes.splice(0)) {
      write();
      fired.push(`${new Date(to).toISOString().slice(8, 16)} ${device('Mirror light').values.switch}`);
    }
  }
  expect(fired).toEqual(expected);
});

test('timers are looked at as the minutes pass', async () => {
  const { simulation, device, save } = await house('UTC');
  await save({ repeatType: 0, timeLimit: String(2 * MINUTE) });
  vi.useFakeTimers({ now: Date.parse('2026-05-01T00:00:20Z') });
  onTestFinished(() => void vi.useRealTimers());
  watchTimers(simulation);
  vi.advanceTimersByTime(99_000);
  expect(device('Mirror light').values.switch).toBe('false');
  vi.advanceTimersByTime(1100);
  expect(device('Mirror light')).toMatchObject({ values: { switch: 'true' }, timers: [{ status: 2 }] });
});

test('a log holds what happened and why, above 300 rows of the past', async () => {
  const { home, simulation, ask, device, rest } = await house('America/Los_Angeles');
  const { deviceId } = device('Reading light');
  const log = async (pageNo = '1', pageSize = '500') => (await ask('getTriggerLog4Page', { deviceId, pageNo, pageSize })).obj!;
  const past = (await log()).list.flatMap(({ listSub }) => listSub);
  expect(past).toHaveLength(300);
  expect(past[0]).toMatchObject({ desc: 'Switched off' });
  const stamps = [Date.now(), ...past.map(({ logTimeStamp }) => logTimeStamp!)];
  expect(stamps).toEqual([...stamps].sort((a, b) => b - a));

  control(simulation, home, deviceId, 'switch', 'true');
  control(simulation, home, deviceId, toFunKey('password'), '4821');
  await rest();
  expect((await log()).list.flatMap(({ listSub }) => listSub)).toMatchObject([{ desc: 'Switched on', fromDesc: 'App' }, ...past]);

  runScene(simulation, home, home.scenes.find(({ sceneName }) => sceneName === 'Read')!.sceneId);
  await rest();
  expect((await log('1', '3')).list.flatMap(({ listSub }) => listSub.map(({ fromDesc }) => fromDesc))).toContain('Read');
});

test("a breaker's log tells who switched it off, however much it has measured since", async () => {
  const { home, simulation, ask, device, rest } = await house('UTC');
  const breaker = device('Main breaker');
  control(simulation, home, breaker.deviceId, 'switch', 'false');
  await rest();
  for (let watts = 1; watts < 600; watts++) report(simulation, home, breaker, { power: String(watts) });
  const { list } = (await ask('getTriggerLog4Page', { deviceId: breaker.deviceId, pageNo: '1', pageSize: '1' })).obj!;
  expect(list[0]!.listSub).toMatchObject([{ desc: 'Switched off', fromDesc: 'App' }]);
});

test("an alarm's log tells who armed it and what set it off", async () => {
  const { home, simulation, ask, device, rest } = await house('UTC');
  runScene(simulation, home, home.scenes.find(({ sceneName }) => sceneName === 'Good night')!.sceneId);
  await rest();
  report(simulation, home, device('Study window'), { status: 'true' });
  await rest();
  const { list } = (await ask('getTriggerLog4Page', { deviceId: device('Alarm').deviceId, pageNo: '1', pageSize: '9' })).obj!;
  expect(list.flatMap(({ listSub }) => listSub)).toMatchObject([
    { desc: 'Alarm triggered', fromDesc: 'Study window' },
    { desc: 'Armed at home', fromDesc: 'Good night' },
  ]);
});

test.each(['America/Los_Angeles', 'Asia/Kolkata'])("readings come by the days of the phone's calendar in %s", async (timeZone) => {
  const { home, simulation, ask, device } = await house(timeZone);
  const asked = (name: string, funNo: string, days: number) => {
    return { deviceId: device(name).deviceId, funNo, startTime: String(Date.now() - days * DAY), endTime: String(Date.now() + 9 * DAY) };
  };
  report(simulation, home, device('Thermometer'), { temp: '31.5' });
  const days = (await ask('getDeviceFunMMStatDayLog', asked('Thermometer', 'temp', 300))).obj!.list;
  expect(new Set(days.map(({ time }) => new Date(time!).toLocaleTimeString('de', { timeZone })))).toEqual(new Set(['00:00:00']));
  expect(days.at(-1)!.time).toBeLessThanOrEqual(Date.now());
  expect(days.at(-1)!.maxVal).toBeGreaterThanOrEqual(31.5);
  expect(days.slice(0, -2).filter(({ maxVal }) => !(Number(maxVal) > 16 && Number(maxVal) < 30))).toEqual([]);

  const months = (await ask('getDeviceFunDiffStatMonthLog', asked('Main breaker', 'energy', 900))).obj!.list;
  expect(months.reduce((sum, { val }) => sum + Number(val), 0) / 3182.4).toBeCloseTo(1, 0.7);
});
