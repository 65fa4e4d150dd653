/** What a table has under a key. Words from outside may be such as "constructor", which every object knows. */
export const ownValue = <Value>(
  table: Readonly<Record<string, Value>>,
  key: string | undefined,
): Value | undefined => (key !== undefined && Object.hasOwn(table, key) ? table[key] : undefined);
