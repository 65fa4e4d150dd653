/** A menu's text as it is compared: words in lower case, without accents, apostrophes and signs. */
export const foldMenuText = (text: string): string =>
  text
    .replace(/[®™]/g, '')
    .normalize('NFKD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/['’]/g, '')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim();

/** The tables' phrases are compared with every dish of a menu. */
const folded = new Map<string, string>();

export function foldAlias(alias: string): string {
  const known = folded.get(alias);
  if (known !== undefined) return known;
  const fold = foldMenuText(alias);
  folded.set(alias, fold);
  return fold;
}

/** Whole words only: "ham" is not in "hamburger". */
export const menuPhraseMatches = (text: string, phrase: string): boolean =>
  ` ${foldMenuText(text)} `.includes(` ${foldAlias(phrase)} `);
