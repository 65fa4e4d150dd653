export const isAlike = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** Joins two changes of one record, field by field: what was changed in the one that was sent, over what is stored. */
export const mergeFields = <Fields extends object>(
  before: Fields | undefined,
  stored: Fields,
  sent: Fields,
): Fields => {
  const old = (before ?? {}) as Record<string, unknown>;
  const changed = Object.entries(sent).filter(([name, value]) => !isAlike(old[name], value));
  return { ...stored, ...Object.fromEntries(changed) };
};
