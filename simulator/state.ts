/** The key under which a guest's view of a home (`cloud/guests.ts`) gives the home itself. */
export const ORIGINAL = Symbol('original');

export const originalOf = <T extends object>(view: T) => (Reflect.get(view, ORIGINAL) as T | undefined) ?? view;

/**
 * Declares state that one family keeps for each world, account, home or device, in the family's own file:
 *
 *     const presetsOf = stateOf((_home: Home): Preset[] => []);
 *     presetsOf(home).push(preset);
 *
 * It is created on first use and ends with its owner. `GET /operator/state` does not show it, so it may hold secrets.
 */
export function stateOf<Owner extends object, State extends object>(create: (owner: Owner) => State) {
  const states = new WeakMap<Owner, State>();
  return (given: Owner) => {
    const owner = originalOf(given);
    const state = states.get(owner) ?? create(owner);
    states.set(owner, state);
    return state;
  };
}
