/** The list with one item taken out and put in at another index. */
export function moved<Item>(list: readonly Item[], from: number, to: number) {
  const next = [...list];
  next.splice(to, 0, ...next.splice(from, 1));
  return next;
}
