import { splitGraphemes } from '@corvanta/shared/src/text/splitGraphemes';

/** One letter of a typed line. */
export interface TypedLetter {
  key: string;
  char: string;
  /** Its place in the line; blanks count. */
  index: number;
  rot: number;
  dy: number;
  ink: number;
}

/** When each letter of the headline is struck, and how unevenly. */
export function planTyping(headline: string) {
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  const letters = splitGraphemes(headline);
  const count = letters.length;
  const base = Math.min(52, Math.max(30, 900 / count));
  const durations = letters.map((char, index) => {
    const pause = (char === ' ' ? 46 : 0) + (index === 0 ? 55 : 0);
    return Math.max(18, Math.round(base + between(-11, 11) + pause));
  });
  let total = 0;
  const ends = durations.map((ms) => (total += ms));
  const endOf = (share: number) => ends[Math.max(1, Math.floor(share * count)) - 1] ?? 0;
  const ticks = [...(count >= 6 ? [endOf(0.34)] : []), ...(count >= 11 ? [endOf(0.72)] : [])];
  const typed = letters.map((char, index): TypedLetter => ({
    key: `c${index}`,
    char,
    index,
    rot: between(-1.3, 1.3),
    dy: between(-1.2, 1.2),
    ink: between(0.85, 1),
  }));
  const words = typed.reduce<TypedLetter[][]>(
    (all, letter) => {
      if (letter.char === ' ') all.push([]);
      else all.at(-1)?.push(letter);
      return all;
    },
    [[]],
  );
  return { ends, total, ticks, words: words.filter((word) => word.length > 0) };
}
