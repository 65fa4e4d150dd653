/** Phones lead people with a screen reader on by themselves. */
export const goOnBelow = (_row: unknown) => {};
