import { expect, test } from 'vitest';
import { checkCode, checkName, checkSignIn } from './account';

test.each([
  ['', '', 'please_enter_username'],
  ['', 'secret', 'please_enter_username'],
  ['138', '', 'please_enter_password'],
  ['a@b.cn', 'secret', 'please_enter_vaild_phone_number'],
  ['1234567', 'secret', undefined],
])('signing in as "%s" with "%s"', (name, password, wrong) => expect(checkSignIn(name, password)).toBe(wrong));

test('a code goes to any e-mail address, but not to a short number', () => {
  expect(['a@b', '123456', '1234567'].filter(checkName)).toEqual(['123456']);
});

test('a code has six characters', () => {
  expect(['12345', '123456', '1234567'].filter(checkCode)).toEqual(['12345', '1234567']);
});
