import type { PlainInputProps } from '#/common/input/PlainInput';
import { passwordKeyboard } from '#/platform/keyboard';

/** What keyboards and password managers need to know of a field. */
export const fieldKinds = {
  account: { verbatim: true, autoComplete: 'username', inputMode: 'email' },
  code: { verbatim: true, autoComplete: 'one-time-code', inputMode: 'numeric' },
  password: { verbatim: true, autoComplete: 'current-password', secureTextEntry: true },
  newPassword: { verbatim: true, autoComplete: 'new-password', secureTextEntry: true, keyboardType: passwordKeyboard },
} satisfies Record<string, PlainInputProps>;
