import { foodIconMatchers, normalize } from './scoreFoodIcons.ts';

const SHORTEST = 5;
let vocabulary: string[] | undefined;

const foodWords = () =>
  (vocabulary ??= [
    ...new Set(
      foodIconMatchers()
        .flatMap(({ words }) => words)
        .filter((word) => word.length >= SHORTEST && !word.includes(' ')),
    ),
  ]);

/** The text with its one misspelt food word put right, or null when no word is close to one. */
export function correctFoodWord(text: string): string | null {
  const words = normalize(text).trim().split(' ');
  let best: { wrong: string; right: string; distance: number } | null = null;
  for (const wrong of words) {
    if (wrong.length < SHORTEST || !/^[a-z]/.test(wrong)) continue;
    for (const right of foodWords()) {
      if (right === wrong || right[0] !== wrong[0]) continue;
      const allowed = Math.min(right.length, wrong.length) >= 8 ? 2 : 1;
      const distance = editDistance(wrong, right, allowed);
      if (distance > allowed) continue;
      const isBetter =
        !best || distance < best.distance || (distance === best.distance && right.length > best.right.length);
      if (isBetter) best = { wrong, right, distance };
    }
  }
  return best && words.map((word) => (word === best.wrong ? best.right : word)).join(' ');
}

/** Letters to insert, remove, replace or swap with their neighbour. Gives up at one more than is allowed. */
export function editDistance(a: string, b: string, allowed: number): number {
  if (Math.abs(a.length - b.length) > allowed) return allowed + 1;
  let beforeLast: number[] = [];
  let last = Array.from({ length: b.length + 1 }, (_value, column) => column);
  for (let row = 1; row <= a.length; row += 1) {
    const next = [row];
    for (let column = 1; column <= b.length; column += 1) {
      const cost = a[row - 1] === b[column - 1] ? 0 : 1;
      let least = Math.min(
        (last[column] ?? 0) + 1,
        (next[column - 1] ?? 0) + 1,
        (last[column - 1] ?? 0) + cost,
      );
      const isSwap = row > 1 && column > 1 && a[row - 1] === b[column - 2] && a[row - 2] === b[column - 1];
      if (isSwap) least = Math.min(least, (beforeLast[column - 2] ?? 0) + 1);
      next.push(least);
    }
    if (Math.min(...next) > allowed) return allowed + 1;
    beforeLast = last;
    last = next;
  }
  return last[b.length] ?? 0;
}
