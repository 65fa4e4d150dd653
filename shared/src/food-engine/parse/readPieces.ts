import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import type { FoodMatch, Lexicon } from '../Lexicon.ts';
import type { Ontology } from '../Ontology.ts';
import { damerau } from '../../text/damerau.ts';
import { type TextToken, tokenize } from '../../text/tokenize.ts';
import type { HighlightRole, ItemSize, MeasureUnit } from '../types.ts';
import {
  CONNECTORS,
  type Connector,
  DETERMINERS,
  EDIT_CUES,
  ENERGY_WORDS,
  FILLER,
  INTENSITY,
  MEAL_WORDS,
  NEGATIONS,
  NUMBER_WORDS,
  PREP_WORDS,
  REFERENCE_WORDS,
  SIZE_WORDS,
  UNIT_WORDS,
} from '../words.table.ts';

/** What one or several words of a line do in it. */
export type Piece = { start: number; end: number } & Meaning;

type Meaning =
  | { kind: 'stop' | 'filler' | 'det' | 'neg' }
  | { kind: 'edit'; word: string }
  | { kind: 'ref'; word: string }
  | { kind: 'conn'; conn: Connector }
  | { kind: 'number'; value: number }
  | { kind: 'unit'; unit: MeasureUnit; count: number; word: string }
  | { kind: 'energy' }
  | { kind: 'size'; size: ItemSize }
  | { kind: 'prep'; word: string }
  | { kind: 'intensity'; factor: number }
  | { kind: 'meal'; meal: MealSlotEnum }
  | { kind: 'food'; match: FoodMatch }
  | { kind: 'brand'; brand: string }
  | { kind: 'unknown'; word: string };

/** Turns of phrase whose words mean something else one by one. */
const TURNS: [words: string[], meaning: Meaning][] = [
  [['on', 'the', 'side'], { kind: 'filler' }],
  [['on', 'side'], { kind: 'filler' }],
  [['on', 'top', 'of'], { kind: 'conn', conn: 'on' }],
  [['on', 'top'], { kind: 'filler' }],
  [['side', 'of'], { kind: 'filler' }],
  [['kind', 'of'], { kind: 'filler' }],
  [['as', 'well', 'as'], { kind: 'conn', conn: 'and' }],
  [['as', 'well'], { kind: 'filler' }],
  [['instead', 'of'], { kind: 'conn', conn: 'instead' }],
  [['rather', 'than'], { kind: 'conn', conn: 'instead' }],
  [['get', 'rid', 'of'], { kind: 'neg' }],
  [['take', 'out'], { kind: 'neg' }],
  [['take', 'off'], { kind: 'neg' }],
  [['a', 'lot', 'of'], { kind: 'intensity', factor: 1.5 }],
  [['a', 'little'], { kind: 'intensity', factor: 0.5 }],
  [['a', 'bit', 'of'], { kind: 'intensity', factor: 0.5 }],
  [['fl', 'oz'], { kind: 'unit', unit: 'fl-oz', count: 1, word: 'fl oz' }],
  [['fluid', 'oz'], { kind: 'unit', unit: 'fl-oz', count: 1, word: 'fl oz' }],
  [['fluid', 'ounce'], { kind: 'unit', unit: 'fl-oz', count: 1, word: 'fl oz' }],
  [['fat', 'free'], { kind: 'prep', word: 'fat free' }],
  [['sugar', 'free'], { kind: 'prep', word: 'sugar free' }],
  [['medium', 'rare'], { kind: 'prep', word: 'rare' }],
  [['medium', 'well'], { kind: 'prep', word: 'done' }],
  [['well', 'done'], { kind: 'prep', word: 'done' }],
  [['extra', 'large'], { kind: 'size', size: 'extra-large' }],
  [['extra', 'small'], { kind: 'size', size: 'small' }],
];

export function readPieces(text: string, lexicon: Lexicon, ontology: Ontology): Piece[] {
  const tokens = tokenize(text).filter((token, index, all) => !isIgnored(token, text, all[index - 1]));
  const pieces: Piece[] = [];
  for (let at = 0; at < tokens.length;) {
    const { meaning: alone, length } = readAt(tokens, at, lexicon, ontology);
    const word = tokens[at]?.word ?? '';
    if (TELLS_PARTS.test(word)) {
      // "Smoothie: banana, oats" has them in it, and "lunch: soup" is no food with soup.
      if (pieces.at(-1)?.kind === 'food') pieces.push({ ...placeOf(tokens[at]), kind: 'conn', conn: 'with' });
      at += 1;
      continue;
    }
    // "The steak was 300 g" tells more of it, "I had a steak" tells of a new one.
    const isCorrecting = pieces.at(-1)?.kind === 'food' && ['had', 'was', 'were'].includes(word);
    const meaning: Meaning = isCorrecting ? { kind: 'edit', word } : alone;
    // "6 inch sub": its length is no count.
    if (tokens[at]?.key === 'inch' && pieces.at(-1)?.kind === 'number') pieces.pop();
    pieces.push({ ...placeOf(tokens[at], tokens[at + length - 1]), ...meaning });
    at += length;
  }
  return pieces;
}

/** What follows tells what is in the food before. */
const TELLS_PARTS = /^[:(]$/;

const placeOf = (first: TextToken | undefined, last = first) => ({
  start: first?.start ?? 0,
  end: last?.end ?? 0,
});

/** Dashes and quotes carry nothing, nor does the point of "tbsp." */
function isIgnored({ kind, word, end }: TextToken, text: string, before: TextToken | undefined) {
  if (kind !== 'punct' || /[,;!?\n]/.test(word) || TELLS_PARTS.test(word)) return false;
  if (word !== '.') return true;
  return (before !== undefined && before.word in UNIT_WORDS) || /\S/.test(text.charAt(end));
}

function readAt(tokens: readonly TextToken[], at: number, lexicon: Lexicon, ontology: Ontology) {
  const match = tokens[at]?.kind === 'punct' ? undefined : lexicon.match(tokens, at);
  if (match && match.length > 1) return { meaning: toFood(match, ontology), length: match.length };
  for (const [words, meaning] of TURNS) {
    if (words.every((word, index) => isWord(tokens[at + index], word))) {
      return { meaning, length: words.length };
    }
  }
  const token = tokens[at];
  if (match) return { meaning: toFood(match, ontology), length: 1 };
  return { meaning: token ? toMeaning(token) : ({ kind: 'stop' } as const), length: 1 };
}

const isWord = (token: TextToken | undefined, word: string) => token?.word === word || token?.key === word;

function toFood(match: FoodMatch, ontology: Ontology): Meaning {
  const brand = match.candidates[0]?.id;
  return brand !== undefined && ontology.get(brand)?.kind === 'brand'
    ? { kind: 'brand', brand }
    : { kind: 'food', match };
}

function toMeaning(token: TextToken): Meaning {
  const { word, value } = token;
  if (value !== undefined) return { kind: 'number', value };
  if (/^[;!?.\n]$/.test(word)) return { kind: 'stop' };
  const conn = find(CONNECTORS, token);
  if (conn) return { kind: 'conn', conn };
  const number = find(NUMBER_WORDS, token);
  if (number !== undefined) return { kind: 'number', value: number };
  const unit = find(UNIT_WORDS, token);
  if (unit) return { kind: 'unit', unit: unit.unit, count: unit.count ?? 1, word: token.key };
  if (ENERGY_WORDS.has(token.key)) return { kind: 'energy' };
  // "0% yogurt", "85/15 beef".
  if (/^\d+(%|\/\d+)$/.test(word)) return { kind: 'prep', word };
  const size = find(SIZE_WORDS, token);
  if (size) return { kind: 'size', size };
  const factor = find(INTENSITY, token);
  if (factor !== undefined) return { kind: 'intensity', factor };
  const meal = find(MEAL_WORDS, token);
  if (meal) return { kind: 'meal', meal };
  if (DETERMINERS.has(word)) return { kind: 'det' };
  if (NEGATIONS.has(word)) return { kind: 'neg' };
  if (EDIT_CUES.has(word)) return { kind: 'edit', word };
  if (REFERENCE_WORDS.has(word)) return { kind: 'ref', word };
  if (PREP_WORDS.has(word)) return { kind: 'prep', word };
  const swapped = Object.keys(NUMBER_WORDS).find((number) => isSwapped(word, number));
  if (swapped && !FILLER.has(word)) return { kind: 'number', value: NUMBER_WORDS[swapped] ?? 1 };
  if (FILLER.has(word) || ['of', 'the', 'top', 'side', 'than', 'as'].includes(word))
    return { kind: 'filler' };
  return { kind: 'unknown', word };
}

/** "Hafl" is half, and "tow" may be anything. */
const isSwapped = (word: string, meant: string) =>
  word.length > 3 &&
  word.length === meant.length &&
  damerau(word, meant, 1) === 1 &&
  sorted(word) === sorted(meant);

const sorted = (word: string) => Array.from(word).toSorted().join('');

const find = <Value>(table: Record<string, Value>, { word, key }: TextToken): Value | undefined =>
  Object.hasOwn(table, word) ? table[word] : Object.hasOwn(table, key) ? table[key] : undefined;

/** How a piece is marked in the line. */
export function roleOf(piece: Piece): HighlightRole {
  switch (piece.kind) {
    case 'food':
      return 'food';
    case 'number':
    case 'det':
      return 'quantity';
    case 'energy':
      return 'unit';
    case 'unit':
    case 'size':
    case 'prep':
    case 'intensity':
    case 'brand':
    case 'unknown':
      return piece.kind;
    case 'neg':
      return 'negation';
    case 'stop':
    case 'filler':
    case 'edit':
    case 'ref':
    case 'conn':
    case 'meal':
      return 'other';
  }
}
