import type { TextInputProps } from 'react-native';

const verbatim = { autoCapitalize: 'none', autoCorrect: false } as const;

/** What keyboards and password managers need to know of a field. */
export const fieldKinds = {
  account: { ...verbatim, autoComplete: 'username', inputMode: 'email' },
  code: { ...verbatim, autoComplete: 'one-time-code', inputMode: 'numeric' },
  password: { ...verbatim, autoComplete: 'current-password', secureTextEntry: true },
  newPassword: { ...verbatim, autoComplete: 'new-password', secureTextEntry: true },
} satisfies Record<string, TextInputProps>;
