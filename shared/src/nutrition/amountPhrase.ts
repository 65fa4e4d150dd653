import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';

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
  small: (count) => phrase('{count} small', { count }),
  medium: (count) => phrase('{count} medium', { count }),
  large: (count) => phrase('{count} large', { count }),
};

/** "2 slices", as foods and diary entries keep their amounts, in a way that can be said in other languages. */
export function amountPhrase(text: string): Phrase {
  const [, count = '', unit = ''] = /^(\S+) (\S+)$/.exec(text) ?? [];
  const say = Object.hasOwn(AMOUNTS, unit) && /^[\d.,½⅓⅔¼¾⅛]+$/.test(count) ? AMOUNTS[unit] : undefined;
  return say ? say(count) : phraseFromData(text);
}
