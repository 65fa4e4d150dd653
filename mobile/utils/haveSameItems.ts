/** Whether two lists hold the same in the same order: the equality of what is put together anew at each look. */
export const haveSameItems = <Item>(a: readonly Item[], b: readonly Item[]) =>
  a.length === b.length && a.every((item, index) => item === b[index]);

/** The same for two records of one kind. */
export const haveSameFields = (a: object, b: object) => haveSameItems(Object.values(a), Object.values(b));
