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
  return (owner: Owner) => {
    const state = states.get(owner) ?? create(owner);
    states.set(owner, state);
    return state;
  };
}
