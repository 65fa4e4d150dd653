/*
 * Turns an amount written as text into a phrase that can be translated. The text is split into a
 * count and a unit, the unit picks a builder from a table, and the builder puts the count into its
 * own phrase. Text that doesn't fit this pattern goes to `phraseFromData`, so callers get a phrase
 * either way.
 */
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';

/** Adjectives have a plural in other languages: half an onion is "mediana", and two are "medianas". */
const numberOf = (count: string) => (/^[1½⅓⅔¼¾⅛]$/.test(count) ? 'one' : 'several');

/**
 * Singular and plural are separate keys, so the unit's spelling decides the form, not the count.
 * Only small, medium and large pass `numberOf`, because their English is the same for both.
 */
const AMOUNTS: Readonly<Record<string, (count: string) => Phrase>> = {
  g: (count) => phrase('{count} g', { count }),
  piece: (count) => phrase('{count} piece', { count }),
  pieces: (count) => phrase('{count} pieces', { count }),
  slice: (count) => phrase('{count} slice', { count }),
  slices: (count) => phrase('{count} slices', { count }),
  cup: (count) => phrase('{count} cup', { count }),
  cups: (count) => phrase('{count} cups', { count }),
  serving: (count) => phrase('{count} serving', { count }),
  servings: (count) => phrase('{count} servings', { count }),
  tbsp: (count) => phrase('{count} tbsp', { count }),
  tsp: (count) => phrase('{count} tsp', { count }),
  small: (count) => phrase('{count} small', { count }, numberOf(count)),
  medium: (count) => phrase('{count} medium', { count }, numberOf(count)),
  large: (count) => phrase('{count} large', { count }, numberOf(count)),
  can: (count) => phrase('{count} can', { count }),
  cans: (count) => phrase('{count} cans', { count }),
  clove: (count) => phrase('{count} clove', { count }),
  cloves: (count) => phrase('{count} cloves', { count }),
  fillet: (count) => phrase('{count} fillet', { count }),
  fillets: (count) => phrase('{count} fillets', { count }),
  leaf: (count) => phrase('{count} leaf', { count }),
  leaves: (count) => phrase('{count} leaves', { count }),
  pinch: (count) => phrase('{count} pinch', { count }),
  pinches: (count) => phrase('{count} pinches', { count }),
  scoop: (count) => phrase('{count} scoop', { count }),
  scoops: (count) => phrase('{count} scoops', { count }),
  sprig: (count) => phrase('{count} sprig', { count }),
  sprigs: (count) => phrase('{count} sprigs', { count }),
  stalk: (count) => phrase('{count} stalk', { count }),
  stalks: (count) => phrase('{count} stalks', { count }),
};

/** "2 slices", as foods and diary entries keep their amounts, in a way that can be said in other languages. */
export function amountPhrase(text: string): Phrase {
  // Exactly two words match. "2 large eggs" and "1 ½ cups" leave count and unit empty, which leads
  // to the fallback.
  const [, count = '', unit = ''] = /^(\S+) (\S+)$/.exec(text) ?? [];
  // `Object.hasOwn` keeps a unit such as "constructor" from finding an inherited member. "1/2 cup"
  // falls back too, since a count may not hold a slash.
  const say = Object.hasOwn(AMOUNTS, unit) && /^[\d.,½⅓⅔¼¾⅛]+$/.test(count) ? AMOUNTS[unit] : undefined;
  return say ? say(count) : phraseFromData(text);
}
