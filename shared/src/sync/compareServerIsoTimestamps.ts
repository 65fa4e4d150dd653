/** Compares two times of the server, which may have up to seven decimals of a second. Returns -1, 0 or 1. */
export function compareServerIsoTimestamps(a: string, b: string): -1 | 0 | 1 {
  const [left, right] = [withSevenDigits(a), withSevenDigits(b)];
  if (left === right) return 0;
  return left < right ? -1 : 1;
}

const withSevenDigits = (time: string) =>
  time.replace(/(?:\.(\d*))?Z$/, (_end, fraction: string = '') => `.${fraction.padEnd(7, '0')}Z`);
