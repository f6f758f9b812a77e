import { expect, test } from 'vitest';
import { isWebAddress } from '#/core/format/check';
import { isPictureAddress, siteOf } from './webAddress';

test.each([
  ['https://example.com/terms?lang=de', true],
  ['HTTP://192.168.1.2:8080', true],
  ['javascript:alert(1)//https://example.com', false],
  [' javascript:alert(1)', false],
  ['file:///data/settings', false],
  ['data:text/html,hello', false],
  ['//example.com', false],
  ['https://', false],
  ['', false],
  [['https://example.com'], false],
])('the page %j is loaded: %s', (url, loaded) => {
  expect(isWebAddress(url)).toBe(loaded);
});

test.each([
  ['HTTPS://example.com/a.png', true],
  ['ftp://example.com/a.png', true],
  ['https://', false],
  ['https://.example.com', false],
  ['https://example.com/a b.png', false],
  ['data:image/png;base64,AAAA', false],
  ['scanCodeSuccess', false],
])('the message %j is a picture: %s', (message, picture) => {
  expect(isPictureAddress(message)).toBe(picture);
});

test.each([
  ['https://Help.example.com/a?b=//c', 'help.example.com'],
  ['http://home.example:8080#x', 'home.example:8080'],
  ['https://bank.example@evil.example/', 'evil.example'],
  ['https://evil.example\\@bank.example/', 'evil.example'],
])('%s comes from %s', (url, site) => expect(siteOf(url)).toBe(site));
