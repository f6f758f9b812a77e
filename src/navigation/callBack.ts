/** Calls a callback from a route's parameters. A link gives a text in its place. */
export function callBack<Args extends unknown[]>(callback: ((...args: Args) => unknown) | undefined, ...args: Args) {
  if (typeof callback === 'function') callback(...args);
}
