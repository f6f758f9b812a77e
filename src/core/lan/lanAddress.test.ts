import { expect, test } from 'vitest';
import { isNearby, lanAddress, lanUrl } from './lanAddress';

test('IP addresses and plain host names are valid, but a device URL requires an IPv4 address of a home network', () => {
  expect(lanAddress('host-1.local', '65535')).toBe('host-1.local:65535');
  expect(lanAddress('fe80::1', 80)).toBe('[fe80::1]:80');
  expect(lanUrl('192.168.1.20', 9529, '/play?id=1')).toBe('http://192.168.1.20:9529/play?id=1');
  expect(lanUrl('host-1.local', 9529, '/play')).toBeUndefined();
  expect(lanUrl('192.168.1.20', 9529, '@evil.example')).toBeUndefined();
  expect(['127.0.0.1', '0.0.0.0', '172.32.0.1', '203.0.113.5'].filter((ip) => lanUrl(ip, 80, '/'))).toEqual([]);
});

test.each([
  '',
  undefined,
  'a.example/x',
  'a@b',
  '10.0.0.1:1',
  '10.0.0.1#',
  '10.0.0.1\n',
  '10.0.0.256',
  '010.0.0.1',
  '2130706433',
  '0x7f',
  '1::2::3',
])('the host %j is refused', (name) => expect(lanAddress(name, 80)).toBeUndefined());

test.each([0, 65_536, 1.5, '80/x', '', null])('the port %j is refused', (port) => expect(lanAddress('10.0.0.1', port)).toBeUndefined());

test.each([
  [true, ['192.168.1.2', '169.254.3.4', '100.64.0.2', '127.0.0.1', '198.51.100.9', 'host-1', 'host-1.LOCAL', 'fe80::1', '[fd12:3456::1]']],
  [false, ['203.0.113.5', '100.128.0.1', '198.51.100.evil.example', 'evil.example', 'fd.evil.example', '127.evil.example', '2001:db8::1']],
])('whether a phone at 198.51.100.7 can have found these hosts around it: %s', (expected, names) => {
  expect(names.filter((name) => isNearby(name, '198.51.100.7') !== expected)).toEqual([]);
  expect(isNearby('198.51.100.9', null)).toBe(false);
});
