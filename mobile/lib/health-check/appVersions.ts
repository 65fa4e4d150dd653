/**
 * Compares two versions: 1 when the first is newer, -1 when the second is, 0 when they are equal or one can't be
 * read.
 */
export function compareAppVersions(a: string, b: string): 1 | 0 | -1 {
  const [first, second] = [versionNumbers(a), versionNumbers(b)];
  if (first.length === 0 || second.length === 0) return 0;
  for (let index = 0; index < Math.max(first.length, second.length); index += 1) {
    const difference = (first[index] ?? 0) - (second[index] ?? 0);
    if (difference !== 0) return difference > 0 ? 1 : -1;
  }
  return 0;
}

export const doesAppRequireUpdate = (current: string, minimum: string | null | undefined): boolean =>
  Boolean(minimum) && compareAppVersions(current, minimum ?? '') === -1;

/** Reads the number at the start of each part: "1.2.3-beta.4" becomes 1, 2, 3, 4. */
const versionNumbers = (version: string) =>
  version
    .trim()
    .split(/[.+-]/)
    .map((part) => Number.parseInt(part, 10))
    .filter((number) => !Number.isNaN(number));
