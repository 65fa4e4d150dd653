import { FOOD_ICONS, type FoodIconRow } from './foodIcons.table.ts';

export interface FoodIconCandidate {
  icon: string;
  name: string;
  role: FoodIconRow['role'];
  isContainer: boolean;
  score: number;
  /** The score with what a word's place says: in "apple pie" the pie counts more. */
  rankScore: number;
  eligible: boolean;
  /** The words that spoke for it. */
  matched: string[];
  spans: Span[];
  /** Every match only names a taste, as "banana" does in "banana flavoured shake". */
  flavorOnly: boolean;
}

/** A stretch of the normalised text: its start, and its end, which it leaves out. */
export type Span = readonly [start: number, end: number];

const WEIGHT = 10;
const NOT_WEIGHT = -20;
const THRESHOLD = 6;
/** How much more the last word of a name counts than its first. */
const LAST_WORD_BONUS = 1;
const LONGER_PHRASE_BONUS = 0.2;
const FLAVOUR_FACTOR = 0.3;
/** For what comes after "with" or "in": the companions of a dish. */
const COMPANION_FACTOR = 0.6;
const FLAVOUR_WORDS = new Set(['flavor', 'flavored', 'flavour', 'flavoured', 'style', 'scented']);

/** Lower-case words without accents and signs, with a blank before, between and after them. */
export function normalize(text: string): string {
  const letters = text.normalize('NFD').replace(/[\u0300-\u036F]/g, '');
  return ` ${letters
    .toLowerCase()
    .replace(/[^a-z0-9&]+/g, ' ')
    .trim()} `;
}

const toPhrases = (list = '') =>
  list
    .split(',')
    .map((phrase) => normalize(phrase).trim())
    .filter(Boolean);

interface Matchers {
  row: FoodIconRow;
  words: string[];
  not: string[];
}

let known: Matchers[] | undefined;

/** Each icon with what it is found by, made ready at the first food. */
export const foodIconMatchers = (): Matchers[] =>
  (known ??= FOOD_ICONS.map((row) => ({ row, words: toPhrases(row.words), not: toPhrases(row.not) })));

/** All icons that a text speaks of, the best first. */
export function scoreFoodIcons(text: string): FoodIconCandidate[] {
  const normalized = normalize(text);
  const tokens = toTokens(normalized);
  return foodIconMatchers()
    .flatMap((matchers) => scoreIcon(normalized, tokens, matchers) ?? [])
    .toSorted(
      (a, b) =>
        Number(b.eligible) - Number(a.eligible) ||
        b.rankScore - a.rankScore ||
        b.score - a.score ||
        a.name.length - b.name.length,
    );
}

interface Token {
  text: string;
  span: Span;
}

function toTokens(normalized: string): Token[] {
  return Array.from(normalized.matchAll(/\S+/g), ({ 0: text, index }) => ({
    text,
    span: [index, index + text.length] as const,
  }));
}

function scoreIcon(text: string, tokens: Token[], { row, words, not }: Matchers): FoodIconCandidate | null {
  const found = words.flatMap((word) => {
    const span = findWord(text, word);
    return span ? [{ word, span }] : [];
  });
  const kept = found.filter(
    ({ span }, place) => !found.some((other, at) => covers(other.span, span, at < place)),
  );
  const spans = kept.map(({ span }) => span);
  const denials = not.filter((phrase) => isDenied(text, phrase, spans));
  if (kept.length + denials.length === 0) return null;

  const companionsFrom = tokens.find((token) => token.text === 'with' || token.text === 'in')?.span[1];
  const places = spans.map((span) => placeOf(span, tokens, companionsFrom));
  const score = kept.length * WEIGHT + denials.length * NOT_WEIGHT;
  return {
    icon: row.icon,
    name: row.name,
    role: row.role,
    isContainer: row.container ?? false,
    score,
    rankScore: places.reduce((sum, { factor }) => sum + factor * WEIGHT, denials.length * NOT_WEIGHT),
    eligible: kept.length > 0 && score >= THRESHOLD,
    matched: kept.map(({ word }) => word),
    spans,
    flavorOnly: places.length > 0 && places.every(({ isFlavour }) => isFlavour),
  };
}

/** The last place of a whole word or phrase, also in the plural. */
function findWord(text: string, word: string): Span | null {
  for (const ending of ['', 's', 'es']) {
    const at = text.lastIndexOf(` ${word}${ending} `);
    if (at >= 0) return [at + 1, at + 1 + word.length + ending.length];
  }
  return null;
}

function covers(outer: Span, inner: Span, cameFirst: boolean): boolean {
  if (outer[0] > inner[0] || outer[1] < inner[1]) return false;
  const isSame = outer[0] === inner[0] && outer[1] === inner[1];
  return !isSame || cameFirst;
}

/** Whether a phrase in which the words mean something else is there and holds them. */
function isDenied(text: string, phrase: string, spans: Span[]): boolean {
  const start = text.lastIndexOf(phrase);
  if (start < 0) return false;
  const end = start + phrase.length;
  return !spans.some((span) => {
    const overlaps = span[0] < end && start < span[1];
    const liesInside = start <= span[0] && span[1] <= end && span[1] - span[0] < phrase.length;
    return overlaps && !liesInside;
  });
}

function placeOf(span: Span, tokens: Token[], companionsFrom: number | undefined) {
  const inside = tokens.filter((token) => token.span[0] >= span[0] && token.span[1] <= span[1]);
  const last = tokens.findLastIndex((token) => token.span[0] >= span[0] && token.span[1] <= span[1]);
  const isFlavour = tokens.slice(last + 1, last + 3).some((token) => FLAVOUR_WORDS.has(token.text));
  const isCompanion = companionsFrom !== undefined && span[0] >= companionsFrom;
  const position = tokens.length > 1 ? last / (tokens.length - 1) : 0;
  const factor =
    (isCompanion ? COMPANION_FACTOR : 1 + LAST_WORD_BONUS * position) *
    (1 + LONGER_PHRASE_BONUS * (inside.length - 1)) *
    (isFlavour ? FLAVOUR_FACTOR : 1);
  return { factor, isFlavour };
}
