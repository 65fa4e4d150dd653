export const isAlike = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
