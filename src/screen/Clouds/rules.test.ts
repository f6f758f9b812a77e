import { expect, test } from 'vitest';
import { firstGap } from './akuvox/bindForm';
import { camerasIn, registeredAs } from './cameras/cameras';
import { cloudOf, offeredClouds } from './clouds';
import { destinationOf, statusOf } from './list/cloudDevice';
import { authCodeIn, isAuthSuccess } from './signIn/results';

test.each([
  [{ type: 'common', urlPrefix: 'my-cloud_2' }, 'my-cloud_2'],
  [{ type: 'tesla', urlPrefix: 'other' }, 'tesla'],
  [{ type: 'yhj' }, 'yhj'],
  [{ type: 'kavra' }, undefined],
  [{ type: 'common', urlPrefix: '../member' }, undefined],
  [{ type: 'common', urlPrefix: ['a', 'b'] }, undefined],
  [{ type: 'tuya', urlPrefix: 'tuya' }, undefined],
  [{ type: 'constructor', urlPrefix: 'a' }, undefined],
])('the route %j works under the prefix %s', (route, prefix) => expect(cloudOf(route)?.urlPrefix).toBe(prefix));

test("the allowed built-in clouds keep their order, before the service's own", () => {
  const offered = offeredClouds({ showTesla: true, showOrvibo: false, showYs: true, authList: [{ type: 'common' }] }, (key) => key);
  expect(offered.map(({ type }) => type)).toEqual(['ys', 'tesla', 'common']);
});

test.each([
  [{ canSplit: true, deviceId: 'i1', homeDeviceId: '1', pageType: 'hub' }, 'children'],
  [{ canSplit: true }, 'form'],
  [{ deviceId: 'i1', homeDeviceId: '1', pageType: 'defaultlight' }, 'page'],
  [{ deviceId: 'i1', homeDeviceId: '1' }, 'form'],
])('a tap on %j opens its %s', (device, to) => expect(destinationOf(device).to).toBe(to));

test('a device has a status light only when its state is known', () =>
  expect([-1, undefined, 0, 2].map(statusOf)).toEqual([undefined, undefined, 'offline', 'online']));

test('the success word counts in any case, but not with a blank', () =>
  expect(['authsucc', 'AuthSUCC', 'authsucc ', 'done'].map(isAuthSuccess)).toEqual([true, true, false, false]));

test.each([
  ['https://a/back?code=a%2Fb&state=s#top', 'https://a/in?state=s', 'a/b'],
  ['https://a/back?code=c?code=d', 'https://a/in', 'c'],
  ['https://a/back?code=c&state=other', 'https://a/in?state=s', undefined],
  ['https://a/back?code=c', 'https://a/in?state=s', undefined],
  ['https://a/back?code=', 'https://a/in', undefined],
  ['https://a/back', 'https://a/in', undefined],
])('%s after %s gives the code %s', (loaded, signIn, code) => expect(authCodeIn(loaded, signIn)).toBe(code));

test('each channel is a camera, and the last matching registration counts', () => {
  const channel = (cameraNo: number) => ({ deviceSerial: 'A', cameraNo, cameraName: `Channel ${cameraNo}` });
  const devices = [
    { status: 0, cameraInfoList: null },
    { status: 1, cameraInfoList: [channel(1), channel(2)] },
  ];
  const cameras = camerasIn(JSON.stringify(devices))!;
  expect(cameras).toEqual(camerasIn(devices));
  expect(cameras).toMatchObject([{ name: 'Channel 1', status: 1 }, { cameraNo: 2 }]);
  expect(['{', '{}', null].map(camerasIn)).toEqual([undefined, undefined, undefined]);

  const registered = ['Old', 'New'].map((name) => ({ deviceSerial: 'A', cameraNo: 2, name }));
  expect(cameras.map((camera) => registeredAs(camera, registered)?.name)).toEqual([undefined, 'New']);
});

test('the bind form names its first gap', () => {
  const form = { memberId: '1', email: 'a', firstName: 'b', lastName: 'c' };
  expect(firstGap(form)).toBeUndefined();
  expect(firstGap({ ...form, firstName: '', lastName: '' })).toBe('combined_please_enter_surname');
});
