/** The items in the order of the keys. Those that no key names come last, as they stood. */
export function arranged<Item>(items: readonly Item[], keyOf: (item: Item) => string, order: readonly string[]) {
  const ranks = new Map(order.map((key, rank) => [key, rank]));
  const rankOf = (item: Item) => ranks.get(keyOf(item)) ?? order.length;
  return [...items].sort((one, other) => rankOf(one) - rankOf(other));
}
