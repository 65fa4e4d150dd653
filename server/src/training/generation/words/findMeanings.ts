/** Words, and what they mean. */
export type Rule<Meaning> = readonly [RegExp, Meaning];

export const findMeaning = <Meaning>(text: string, rules: readonly Rule<Meaning>[]): Meaning | undefined =>
  rules.find(([words]) => words.test(text))?.[1];
export const findMeanings = <Meaning>(text: string, rules: readonly Rule<Meaning>[]): Meaning[] =>
  rules.filter(([words]) => words.test(text)).map(([, meaning]) => meaning);
