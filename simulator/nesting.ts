const MAX_DEPTH = 64;

/** `JSON.parse` accepts any depth, but `JSON.stringify` and recursive functions then overflow the stack. */
export const isNestedTooDeeply = (value: unknown, depth = 0): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (depth >= MAX_DEPTH || Object.values(value).some((each) => isNestedTooDeeply(each, depth + 1)));
