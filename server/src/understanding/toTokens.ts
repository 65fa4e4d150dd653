import { withoutAccents } from '@corvanta/shared/src/text/withoutAccents';

/** A word, a number or a sign, and where it stands. */
export interface Token {
  /** In lower case and without accents. All numbers are "#". */
  word: string;
  start: number;
  end: number;
}

export const toTokens = (text: string): Token[] =>
  [...text.matchAll(/[\p{L}'’]+|\d+|[,;.!?\n]/gu)].map(({ 0: found, index }) => ({
    word: /^\d/.test(found) ? '#' : withoutAccents(found.toLowerCase()).replaceAll(/['’]/g, ''),
    start: index,
    end: index + found.length,
  }));

const STEM_LENGTH = 5;
/** "Jumping", "jumps" and "jump" mean one thing. */
export const toStem = (word: string) => word.slice(0, STEM_LENGTH);
export const isBreak = ({ word }: Token) => /^[;.!?\n]$/.test(word);
