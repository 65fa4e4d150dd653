import { normalizeSpoken } from '@corvanta/shared/src/text/spoken/normalizeSpoken';

const PORTIONS =
  /\b(\d+(?:\.\d+)?) (?:more )?(?:portions?|servings?|plates?|helpings?|bowls?|slices?|times|porci[oó]n(?:es)?|platos?|raci[oó]n(?:es)?|veces)\b/;
const SHARES: readonly (readonly [words: RegExp, share: number])[] = [
  [/\b(?:half|0\.5|mitad|medi[oa])\b/, 0.5],
  [/\b(?:a third|1 third|tercio)\b/, 1 / 3],
  [/\b(?:a quarter|1 quarter|0\.25|cuart[oa])\b/, 0.25],
  [/\b(?:double|doble|twice|seconds|2 x|x 2)\b/, 2],
  [/\btriple\b/, 3],
];

/** How many servings of a dish somebody had: "two portions", or "only half" of those `before`. Null where nobody says. */
export function readPortion(text: string, before = 1): number | null {
  const said = normalizeSpoken(text);
  const [, count] = PORTIONS.exec(said) ?? [];
  const share = SHARES.find(([words]) => words.test(said))?.[1];
  return count ? Number(count) : share ? share * before : null;
}
