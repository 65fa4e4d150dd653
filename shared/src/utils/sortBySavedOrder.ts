/** Items in the order that a person gave them. New ones come last, as they came. */
export function sortBySavedOrder<Item>(
  items: readonly Item[],
  order: readonly string[],
  getId: (item: Item) => string,
): readonly Item[] {
  if (order.length === 0) return items;
  const ranks = new Map(order.map((id, place) => [id, place]));
  const rankOf = (item: Item) => ranks.get(getId(item)) ?? Number.MAX_SAFE_INTEGER;
  return items.toSorted((a, b) => rankOf(a) - rankOf(b));
}
