export const MAX_CORRECTION_SCORE = 0.34; // one fault in three letters, two in six
const SUBSEQUENCE_FACTOR = 0.5; // forgotten letters weigh less than wrong ones

/** How far a typed word is from one that exists: 0 for the word or its beginning, more for each fault. */
export function computeTokenCorrectionScore(typed: string, word: string): number {
  if (typed === word) return 0;
  if (!typed || !word) return Infinity;
  if (typed.length >= 3 && word.startsWith(typed)) return 0;
  if (isSubsequence(typed, word)) return ((word.length - typed.length) / word.length) * SUBSEQUENCE_FACTOR;

  const longer = Math.max(typed.length, word.length);
  const lengthRatio = Math.abs(typed.length - word.length) / longer;
  return lengthRatio > MAX_CORRECTION_SCORE ? lengthRatio : editDistance(typed, word) / longer;
}

function isSubsequence(typed: string, word: string): boolean {
  if (typed.length >= word.length) return false;
  let found = 0;
  for (let index = 0; index < word.length && found < typed.length; index++) {
    if (word[index] === typed[found]) found++;
  }
  return found === typed.length;
}

/** Insertions, deletions, substitutions and swaps of neighbours (optimal string alignment). */
function editDistance(a: string, b: string): number {
  let beforePrevious: number[] = [];
  let previous = Array.from({ length: b.length + 1 }, (_, column) => column);
  for (let row = 1; row <= a.length; row++) {
    const current = [row];
    for (let column = 1; column <= b.length; column++) {
      const changed = a[row - 1] === b[column - 1] ? 0 : 1;
      let cost = Math.min(
        at(previous, column) + 1,
        at(current, column - 1) + 1,
        at(previous, column - 1) + changed,
      );
      if (row > 1 && column > 1 && a[row - 1] === b[column - 2] && a[row - 2] === b[column - 1]) {
        cost = Math.min(cost, at(beforePrevious, column - 2) + 1);
      }
      current.push(cost);
    }
    beforePrevious = previous;
    previous = current;
  }
  return at(previous, b.length);
}

const at = (costs: readonly number[], column: number) => costs[column] ?? Infinity;
