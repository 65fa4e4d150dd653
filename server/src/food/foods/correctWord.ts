import { damerau } from '@corvanta/shared/src/text/damerau';

const SHORTEST = 5;

/** The known word that somebody was typing, in place of one with a slip in it. Slips spare the first letter. */
export function correctWord(typed: string, known: readonly string[]): string {
  if (typed.length < SHORTEST || known.some((word) => word.startsWith(typed))) return typed;
  let best = typed;
  let least = (typed.length < 8 ? 1 : 2) + 1;
  for (const word of known) {
    if (word[0] !== typed[0] || word.length < SHORTEST) continue;
    // It may be half typed, with a letter too few or too many.
    for (const length of [typed.length, typed.length - 1, typed.length + 1]) {
      const distance = damerau(typed, word.slice(0, length), least - 1);
      if (distance >= least) continue;
      least = distance;
      best = word;
    }
  }
  return best;
}
