import { tokenize } from './tokenize.ts';

/** Equal for phrases that differ only in case, accents, punctuation, spacing and plurals. */
export const phraseKey = (text: string) => phraseKeyIn(text);

/** The same in another language than English: `toKey` tells what a word has in common with its plural. */
export const phraseKeyIn = (text: string, toKey?: (word: string) => string) =>
  tokenize(text, toKey)
    .filter(({ kind }) => kind !== 'punct')
    .map(({ key }) => key)
    .join(' ');
