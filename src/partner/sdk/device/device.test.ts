import { EventEmitter } from 'node:events';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emitNativeEvent } from '#/platform/nativeEvents';
import { checkHasFuns, formatBoolVal, getDeviceFunMaxVal, getPickerData } from './descriptors';
import { getFunValMapListener } from './events';
import { changeDeviceFunVal, disconnectOpenPanelNotification } from './globals';
import { sendSocketByFunType } from './sendSocketByFunType';

const sendDeviceSocket = vi.hoisted(() => vi.fn<(...given: string[]) => void>());
vi.mock('../../loader/native', () => ({ NativeModule: { sendDeviceSocket } }));
vi.mock('react-native', () => {
  const events = new EventEmitter();
  const addListener = (name: string, callback: () => void) => (events.on(name, callback), { remove: () => events.off(name, callback) });
  return { DeviceEventEmitter: { addListener, emit: events.emit.bind(events) } };
});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.unstubAllGlobals();
  sendDeviceSocket.mockClear();
});

const device = {
  uuid: '7',
  funList: [
    { funNo: 'switch', valType: '1', validVals: ['true', 'false'] },
    { funNo: 'ring', valType: '1', validVals: ['true'] },
    { funNo: 'mode', valType: '2', validVals: ['0', '1', '2'] },
    { funNo: 'bright', valType: '4', step: 10, maxVal: 100 },
    { funNo: 'raw', valType: '9' },
  ],
  mapFunValShowNames: { mode: { 1: '自动（只读）' } },
};

test.each([
  ['switch', undefined, 'true', 0, 'false'],
  ['switch', false, 'false', 0, 'false'],
  ['ring', undefined, 'true', 0, 'true'],
  ['mode', undefined, '0', 0, '2'],
  ['mode', undefined, '2', 0, '0'],
  ['mode', 0, '0', 0, '0'],
  ['bright', undefined, '95', 2, '100'],
  ['bright', undefined, '5', 1, '0'],
  ['bright', 0, '5', 0, '0'],
  ['bright', '', '5', 0, undefined],
  ['raw', 'x', '', 0, undefined],
  ['missing', 'x', '', 0, undefined],
])('%s with the value %j, at %j and in direction %i, is sent %j', (funNo, value, current, direction, sent) => {
  sendSocketByFunType(funNo, value, { [funNo]: current }, device, direction);
  expect(sendDeviceSocket.mock.calls).toEqual(sent ? [['7', funNo, sent]] : []);
});

test("the look-ups that differ from the app's own", () => {
  expect(checkHasFuns(['bright', 'temp', 'switch'], device)).toEqual(['bright', 'switch']);
  expect(getDeviceFunMaxVal('bright', undefined, 50)).toBe(50);
  expect(getPickerData('mode', device).map(({ label }) => label)).toEqual(['0', '自动（只读）', '2']);
  expect([formatBoolVal(device, undefined), formatBoolVal(device, undefined, 'bright')]).toEqual([false, true]);
});

test("inside the app a write goes to the app's global, with the last flag one position later", () => {
  const inApp = vi.fn<(...given: unknown[]) => Promise<void>>(async () => {});
  vi.stubGlobal('changeDeviceFunVal', inApp);
  expect(changeDeviceFunVal('7', 'bright', 5, true, false, true)).toBe(inApp.mock.results[0]?.value);
  expect([inApp.mock.calls, sendDeviceSocket.mock.calls]).toEqual([[['7', 'bright', 5, true, false, undefined, true]], []]);
});

test('without the app a write is echoed and holds pushed values for five seconds; bursts are collected', async () => {
  const heard: unknown[] = [];
  const { remove } = getFunValMapListener((...given) => heard.push(given));
  void changeDeviceFunVal('7', 'level', 5, true, true);
  for (const level of ['6', '7']) {
    vi.advanceTimersByTime(3000);
    emitNativeEvent('deviceFunChange', JSON.stringify({ level }));
  }
  for (const level of ['8', '9']) {
    emitNativeEvent('deviceFunChange', { level, isLocal: true });
    vi.advanceTimersByTime(50);
  }
  remove();
  expect(heard).toEqual([
    [{ level: '5' }, true],
    [{ level: '6' }, false],
    [{ level: '7' }, true],
    [{ level: '9' }, true],
  ]);
  expect(sendDeviceSocket).not.toHaveBeenCalled();
  await expect(disconnectOpenPanelNotification()).rejects.toThrow('未定义');
});
