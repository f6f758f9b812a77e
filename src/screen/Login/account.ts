import type { TextKey } from '#/locales/text';

const SHORTEST_NAME = 7;
const CODE_LENGTH = 6;

export const isEmail = (name: string) => name.includes('@');

/** The field under which an account name travels. */
export const addressOf = (name: string) => (isEmail(name) ? { email: name } : { tel: name });

/** A WeChat or Apple sign-in that still needs an account. */
export type Binding = { bindId?: string; bindTag?: 'wechat' | 'apple' };

export function bindingFields({ bindId, bindTag }: Binding) {
  if (bindTag === 'wechat') return { bindKey: bindId, bindType: 1 };
  return bindTag === 'apple' ? { bindKey: bindId, bindType: 2 } : {};
}

// Each check gives the text that says what is wrong, or nothing.

export function checkSignIn(name: string, password: string): TextKey | undefined {
  if (!name) return 'please_enter_username';
  if (!password) return 'please_enter_password';
  return name.length < SHORTEST_NAME ? 'please_enter_vaild_phone_number' : undefined;
}

export const checkName = (name: string): TextKey | undefined =>
  !isEmail(name) && name.length < SHORTEST_NAME ? 'please_enter_vaild_phone_number' : undefined;

export const checkCode = (code: string): TextKey | undefined =>
  code.length === CODE_LENGTH ? undefined : 'combined_please_enter_correct_code';

export function checkNewPassword(password: string, again: string): TextKey | undefined {
  if (!password || !again) return 'please_enter_password';
  return password === again ? undefined : 'password_not_same';
}
