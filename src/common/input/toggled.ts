/** The list without the value when it holds it, and else with the value at its end. */
export const toggled = <T>(list: readonly T[], value: T) =>
  list.includes(value) ? list.filter((other) => other !== value) : [...list, value];
