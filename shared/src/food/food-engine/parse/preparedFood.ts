import type { ParseContext } from './ParseContext.ts';

/** The food that has its preparation in its name, wherever that was said. */
export function preparedFood(
  preps: readonly string[],
  name: string,
  { lexicon }: ParseContext,
): string | undefined {
  const key = lexicon.keyOf(name);
  const { namesFirst } = lexicon.language;
  const withWord = (word: string) => (namesFirst ? `${key} ${word}` : `${word} ${key}`);
  return preps.flatMap((prep) => lexicon.phrases.get(withWord(lexicon.keyOf(prep))) ?? [])[0]?.id;
}
