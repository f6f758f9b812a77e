import { expect, test } from 'vitest';
import type { SceneTimeItem } from '#/service/ai.types';
import { DAY, HOUR, MINUTE } from '../cloud/calendar';
import { report } from '../device/control';
import { testHome } from '../testing';
import type { Scene } from '../world';
import { runScene } from './run';
import { runsOf } from './log';
import { isDue, isInForce } from './times';

const entry = (fields: Partial<SceneTimeItem>): SceneTimeItem[] => [
  { uuid: '', valType: 0, timeLimit: String(8 * HOUR), timeType: '0', repeatType: 1, ...fields },
];
const at = (time: string) => Date.parse(`${time}+08:00`);

// 2027-02-06 is a Saturday and the lunar New Year.
test.each<[Partial<SceneTimeItem>, string, boolean]>([
  [{}, '08:00', true],
  [{}, '08:01', false],
  [{ timeStatus: 0 }, '08:00', false],
  [{ timeType: '2', timeLimit: String(-12 * MINUTE) }, '18:00', true],
  [{ repeatType: 2, repeatDays: '5' }, '08:00', true],
  [{ repeatType: 2, repeatDays: '6,0' }, '08:00', false],
  [{ repeatType: 3, repeatDays: '16,6' }, '08:00', true],
  [{ repeatType: 3, repeatDays: '16' }, '08:00', false],
  [{ repeatType: 4, assignDates: [{ timeStart: '2020-02-06' }] }, '08:00', true],
  [{ repeatType: 4, assignDates: [{ timeStart: '2020-02-06', lunarTag: 1 }] }, '08:00', false],
  [{ repeatType: 5, assignDates: [{ timeStart: '2027-02-06' }] }, '08:00', true],
  [{ repeatType: 5, assignDates: [{ timeStart: '2026-02-06' }] }, '08:00', false],
])('a schedule %j at %s: %s', (fields, time, due) => {
  const moment = at(`2027-02-06T${time}`);
  expect(isDue(entry(fields), 'Asia/Shanghai', moment - MINUTE, moment)).toBe(due);
});

test.each<[Partial<SceneTimeItem>, string, boolean]>([
  [{}, '2026-02-17T12:00', false],
  [{ repeatType: 2, repeatDays: '0' }, '2026-02-17T05:00', true],
  [{ repeatType: 2, repeatDays: '0' }, '2026-02-17T23:00', false],
  [{ repeatType: 4, assignDates: [{ timeStart: '2020-12-20', timeEnd: '2020-01-06' }] }, '2027-01-02T20:00', true],
  [{ repeatType: 4, assignDates: [{ timeStart: '2020-01-01', lunarTag: 1 }] }, '2026-02-17T20:00', true],
  [{ repeatType: 6, assignDates: [{ timeStart: '2026-02-10', timeEnd: '2026-02-16' }] }, '2026-02-17T20:00', false],
])('from sunset until six, %j at %s: %s', (fields, time, inForce) => {
  const period = entry({ valType: 1, timeType: '20', timeLimit: `0|${6 * HOUR}`, ...fields });
  expect(isInForce(period, 'Asia/Shanghai', at(time))).toBe(inForce);
});

async function setUp() {
  const { simulation, world, post } = await testHome();
  const home = world.homes[0]!;
  const device = (name: string) => home.devices.find((each) => each.name === name)!;
  const lamp = device('Reading light');
  const dim = (funVal: string, delayTime = 0, delayType = 1) => ({
    uuid: '',
    resultType: 1,
    resultId: lamp.deviceId,
    funNo: 'bright',
    funVal,
    delayTime,
    delayType,
  });
  function add(fields: Partial<Scene>) {
    const scene = { ...home.scenes[0]!, sceneId: `new${home.scenes.length}`, ...fields };
    home.scenes.push(scene);
    return scene;
  }
  function brightAfter(ms: number) {
    simulation.advanceClock(ms);
    return lamp.values.bright;
  }
  return { simulation, home, post, device, dim, add, brightAfter };
}

const watching = (conditionType: number, conditionId: string, funNo: string, funVal: string) => ({
  uuid: '',
  conditionType,
  conditionId,
  funNo,
  compareType: 0,
  funVal,
});

test('a lasting trigger starts over when its state is interrupted', async () => {
  const { simulation, home, device, dim, add, brightAfter } = await setUp();
  const sensor = device('Study window');
  add({ triggerList: [{ ...watching(1, sensor.deviceId, 'status', 'true'), funValContinueTime: 5 * MINUTE }], resultList: [dim('11')] });
  for (const status of ['true', 'false', 'true']) {
    report(simulation, home, sensor, { status });
    expect(brightAfter(4 * MINUTE)).not.toBe('11');
  }
  expect(brightAfter(2 * MINUTE)).toBe('11');
});

test('weather, another scene and a schedule each start a scene', async () => {
  const { home, post, dim, add, brightAfter } = await setUp();
  const rain = add({ triggerList: [watching(5, '', 'sky', 'snow')], resultList: [dim('12')] });
  add({ triggerList: [watching(2, rain.sceneId, '1', '1')], resultList: [dim('13', MINUTE)] });
  await post('/operator/weather', { sky: 'snow' });
  expect([brightAfter(10_000), brightAfter(MINUTE)]).toEqual(['12', '13']);
  const { sceneId } = add({ timeList: entry({}), resultList: [dim('14')] });
  expect(brightAfter(DAY + MINUTE)).toBe('14');
  // The log doesn't say that somebody tapped it.
  expect(runsOf(home).find((run) => run.sceneId === sceneId)?.cause[0]).toBe('Automatic');
});

test("a delay counts from the scene's start, or from the start or the end of the action before it", async () => {
  const { simulation, home, dim, add, brightAfter } = await setUp();
  const inner = add({ resultList: [dim('22', 10 * MINUTE)] });
  const runsInner = { ...dim('', MINUTE, 2), resultType: 2, resultId: inner.sceneId };
  runScene(simulation, home, add({ resultList: [dim('21', MINUTE), runsInner, dim('23', MINUTE, 3)] }).sceneId);
  expect([brightAfter(11.5 * MINUTE), brightAfter(MINUTE), brightAfter(MINUTE)]).toEqual(['21', '22', '23']);
});

test('each press of a wall key runs its scene', async () => {
  const { post, device, dim, add, brightAfter } = await setUp();
  await post('/operator/device', { kind: 'panel_2_1', name: 'Panel' });
  const press = () => post('/operator/wallKey', { deviceId: device('Panel').deviceId });
  await press();
  const scene = add({ triggerList: [watching(1, device('Panel - Key 1').deviceId, 'click', '1')], resultList: [dim('11')] });
  await press();
  expect(brightAfter(1000)).toBe('11');
  scene.resultList = [dim('12')];
  await press();
  expect(brightAfter(1000)).toBe('12');
});
