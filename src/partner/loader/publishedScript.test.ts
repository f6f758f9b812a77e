import { expect, test } from 'vitest';
import { isPublishedScript, publishedScript } from './publishedScript';

const url = 'https://panels.example/a/index.ios.bundle?v=2';
const sha256 = 'ab'.repeat(32);

test.each([
  [url, sha256.toUpperCase(), { url, sha256 }],
  ['http://panels.example/a', sha256, undefined],
  ['file:///https://panels.example/a', sha256, undefined],
  ['https://panels.example@other.example/a', sha256, undefined],
  [url, undefined, undefined],
  [url, 'abab', undefined],
])('the script at %s with the digest %s', (rnBundleUrlIos, sha256Ios, expected) => {
  expect(publishedScript({ rnBundleUrlIos, sha256Ios }, 'ios')).toEqual(expected);
  expect(publishedScript({ rnBundleUrlIos, sha256Ios }, 'android')).toBeUndefined();
});

test.each([
  [{ url: 'https://mirror.example/a', sha256 }, true],
  [{ url: 'http://mirror.example/a', sha256 }, false],
  [{ url, sha256: 'cd'.repeat(32) }, false],
])('the download %j may run: %s', (download, expected) => {
  expect(isPublishedScript({ url, sha256 }, download)).toBe(expected);
});
