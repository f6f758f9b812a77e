import { expect, test } from 'vitest';
import { readLink } from './readLink';

const push = 'zqvhomep://com.velquarin.home.push/main';

test.each([
  ['zqv://DeviceSetting?deviceId=9', 'DeviceSetting', { deviceId: '9' }],
  ['any://homelist', 'homelist', {}],
  ['zqv://A?id=1&id=2&name=Top+floor%21&bad=%E0%&sum=a=b', 'A', { id: ['1', '2'], name: 'Top floor!', bad: '%E0%', sum: 'a=b' }],
  ['zqv://webview?url=https://example.com', 'webview', { url: 'https:' }],
  [`${push}?page=device/info&dId=5`, 'device/info', { dId: '5' }],
  [`${push.toUpperCase()}?page=webview&page=other&url=https://example.com`, 'webview', { url: 'https://example.com' }],
  [`${push}?dId=5`, 'com.velquarin.home.push/main', { dId: '5' }],
])('%s', (link, path, query) => {
  expect(readLink(link, 'com.velquarin.home')).toEqual({ path, query });
});

test('a text without "//" is no link', () => {
  expect(readLink('DeviceSetting?deviceId=9', 'com.velquarin.home')).toBeUndefined();
});
