import { readWeeks } from './heads.ts';

const WHICH = 'last|final|first|[uú]ltimas?|primeras?';
/** "Week 6", "the last 2 weeks" and "race week", and whether it goes on from there */
const NAMED = new RegExp(
  [
    String.raw`(?:(from|desde|a\s+partir\s+de)\s+)?(?:la\s+)?(?:we?e?ks?|semanas?)\s+\d{1,2}(?:\s*(?:,|-|–|&|(?:to|and|al?|y)\s)\s*\d{1,2})*`,
    // "Beat last week" is said of each one.
    String.raw`(?<=^\W*|(?<!\p{L})(?:the|las?)\s+)(?:${WHICH})\s+(?:\S+\s+)?(?:weeks?|semanas?)`,
    String.raw`race\s+week|semana\s+de\s+(?:la\s+)?carrera`,
  ]
    .map((one) => String.raw`(?<!\p{L})(?:${one})(?!\p{L}|\d)`)
    .join('|'),
  'giu',
);
const UNTIL =
  /(?<!\p{L})(?:until|till?|by|up\s+to|hasta)\s+(?:(?:the\s+)?end\s+of\s+|(?:el\s+)?final\s+de\s+)?$/iu;

/** The weeks that a remark such as "end of week 6 try a proper one!" is about, or none where it names none. */
export function listNamedWeeks(text: string, length: number): number[] | undefined {
  const named = [...text.matchAll(NAMED)].filter(({ index }) => !UNTIL.test(text.slice(0, index)));
  // "Add 2.5 kg a week, week 5 take it light" is said of all.
  if (/\p{L}[,;.]\s/u.test(text.slice(0, named[0]?.index))) return undefined;
  const weeks = named.flatMap(({ 0: said, 1: from }) => {
    const own = readWeeks(said)?.(length) ?? [];
    const [first = length + 1] = own;
    return from ? Array.from({ length: Math.max(0, length - first + 1) }, (_none, at) => first + at) : own;
  });
  const known = weeks.filter((week) => week <= length);
  return known.length > 0 ? known : undefined;
}
