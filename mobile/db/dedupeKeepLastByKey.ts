/** One item for each key: the last, at the place of the first. Items without a key are dropped. */
export function dedupeKeepLastByKey<Item>(
  items: readonly Item[],
  keyOf: (item: Item) => string | null | undefined,
): Item[] {
  const byKey = new Map<string, Item>();
  for (const item of items) {
    const key = keyOf(item);
    if (key) byKey.set(key, item);
  }
  return [...byKey.values()];
}
