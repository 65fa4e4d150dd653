/**
 * Whether two lists hold the same items in the same order. Stores use it for lists that are built anew at each read.
 */
export const haveSameItems = <Item>(a: readonly Item[], b: readonly Item[]) =>
  a.length === b.length && a.every((item, index) => item === b[index]);

/** The same for two records of one kind. */
export const haveSameFields = (a: object, b: object) => haveSameItems(Object.values(a), Object.values(b));
