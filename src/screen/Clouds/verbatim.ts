/** For a field that takes a key, a code or an account: nothing corrects or shortens what is typed. */
export const verbatim = { autoCapitalize: 'none', autoCorrect: false, maxLength: undefined } as const;
