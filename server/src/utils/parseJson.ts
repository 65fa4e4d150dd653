/** JavaScript can't write nor SQLite search what is nested a thousand levels deep, and no record comes near. */
const DEEPEST = 500;

/** Parses JSON that came from outside. Throws if the value can't be stored. */
export function parseJson(text: string): unknown {
  const value: unknown = JSON.parse(text);
  if (isDeeperThan(DEEPEST, value)) throw new SyntaxError('The JSON is nested too deep.');
  return value;
}

const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((item) => isDeeperThan(levels - 1, item)));
