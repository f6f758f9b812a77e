/** New values by their place in the response: `{ 'obj.weather': null, 'obj.0.name': {} }`. A `*` stands for every row or field. */
export type Changes = Record<string, unknown>;

const isContainer = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Takes an object, or the JSON text of one as the operator page sends it. */
export function readChanges(given: unknown): Changes | undefined {
  try {
    const changes: unknown = typeof given === 'string' ? JSON.parse(given) : given;
    return isContainer(changes) && !Array.isArray(changes) ? changes : undefined;
  } catch {
    return undefined;
  }
}

function withValue(target: unknown, [step, ...rest]: string[], value: unknown): unknown {
  if (step === undefined) return value;
  if (!isContainer(target)) return target;
  if (Array.isArray(target))
    return target.map((row, index) => (step === '*' || step === String(index) ? withValue(row, rest, value) : row));
  const names = step === '*' ? Object.keys(target) : [step];
  return { ...target, ...Object.fromEntries(names.map((name) => [name, withValue(target[name], rest, value)])) };
}

/** A copy of the response with the changes made. The original may share objects with the world, so it is never modified. */
export const altered = (response: object, changes: Changes = {}) =>
  Object.entries(changes).reduce<unknown>((result, [place, value]) => withValue(result, place.split('.'), value), response);
