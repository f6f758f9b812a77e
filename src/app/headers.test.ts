import { expect, test, vi } from 'vitest';
import { closeWindow } from '#/navigation/closeWindow';
import { goBack, openRoute, type RouteName } from '#/navigation/goTo';
import { headerOptions } from '#/navigation/headerOptions';
import type { Params } from '#/navigation/row';
import type { OwnHeader } from '#/navigation/useHeader';
import { configRoutes, mainRoutes } from './routes';

vi.mock('#/navigation/goTo', () => ({ goBack: vi.fn<() => void>(), openRoute: vi.fn<() => void>() }));
vi.mock('#/navigation/closeWindow', () => ({ closeWindow: vi.fn<() => void>() }));
vi.mock('#/platform/locale', () => ({}));

const header = (name: RouteName, params?: Params, own: OwnHeader = {}) => headerOptions(mainRoutes[name]!, params, own, (key) => key)!;

test.each<[RouteName, Params | undefined, string]>([
  ['DeviceLog', { title: 'Mine' }, 'log'],
  ['AirconMode', { title: '' }, ''],
  ['AirconMode', undefined, 'combined_eco_setting'],
  ['AddRoomScreen', { title: '' }, 'combined_add_room'],
  ['AddRoomScreen', { title: 'Attic' }, 'Attic'],
  ['AddRoomScreen', { title: { not: 'text' } }, 'combined_add_room'],
  ['WebViewScreen', undefined, ''],
  ['CommonFilterSelectScreen', {}, 'select_device'],
  ['AddSceneScreen', { sceneId: '7' }, 'combined_edit_scene'],
  ['AddSceneScreen', { sceneId: '' }, 'combined_create_scene'],
  ['GateLockConfigScreen', {}, 'door_lock-user_setting'],
  ['HomeKitTest', {}, 'HomeKit Test'],
])('%s opened with %j is titled "%s"', (name, params, title) => {
  expect(header(name, params).title).toBe(title);
});

test('a title that the screen sets wins over any rule', () => {
  expect(header('HomeMemberManageScreen', {}, { title: 'Members (3)' }).title).toBe('Members (3)');
});

test.each<[RouteName, Params, OwnHeader, number]>([
  ['AddMode', { showSettingBtn: false }, {}, 0],
  ['AddSceneScreen', {}, {}, 0],
  ['AddSceneScreen', { sceneId: '7' }, { showSettings: true }, 1],
  ['CircRhythmScreen', {}, {}, 0],
  ['CircRhythmScreen', {}, { onRight() {} }, 1],
  ['CircRhythmSetScreen', {}, {}, 1],
  ['CallPurchaseLog', {}, {}, 1],
  ['CallPurchaseLog', {}, { showBuy: true }, 2],
])('the right buttons of %s with %j and %j', (name, params, own, count) => {
  expect(header(name, params, own).right).toHaveLength(count);
});

test('a right button calls the screen, or opens a route with the parameters that it hands on', () => {
  const onRight = vi.fn<() => void>();
  header('Edit').right[0]!.press();
  header('Edit', {}, { onRight }).right[0]!.press();
  expect(onRight).toHaveBeenCalledOnce();

  header('AddSceneScreen', { sceneId: '7', title: 'Evening' }, { showSettings: true }).right[0]!.press();
  expect(openRoute).toHaveBeenLastCalledWith('SceneSettingsList', { sceneId: '7' });
  header('AddMode', { showSettingBtn: true, id: '2' }).right[0]!.press();
  expect(openRoute).toHaveBeenLastCalledWith('EnergySavingParameters', { showSettingBtn: true, id: '2' });
});

test('the second window has every device settings route, and its headers close the window', () => {
  const inConfig = (name: RouteName, params?: Params) => headerOptions(configRoutes[name]!, params, {}, (key) => key)!;
  expect(inConfig('FreshAirFilter').title).toBe('combined_filter_set');
  expect(inConfig('AddSceneScreen', { sceneId: '7' }).right).toEqual([]);
  expect([configRoutes.DeviceDetail, mainRoutes.WidgetConfigureScreen]).toEqual([undefined, undefined]);

  // The screen that opened this one is still being edited, so the window must stay open.
  inConfig('CommonFilterSelectScreen').left.press();
  expect(goBack).toHaveBeenCalledOnce();
  inConfig('DeviceSetting').left.press();
  inConfig('WidgetConfigureScreen').right[0]!.press();
  expect(vi.mocked(closeWindow).mock.calls).toEqual([['settings'], ['widget']]);
});
