/** Finds the saved routine that somebody names: "start my push day". */

const ROUTINE_STOP_WORDS = new Set('the my a an workout routine template session program day'.split(' '));
export const ROUTINE_MATCH_MIN = 0.5;

export interface RoutineScore {
  /** How much of the spoken name or of the title is in the other. */
  score: number;
  /** The smaller of both shares, which tells equal scores apart. */
  balance: number;
  titleWords: number;
}

/** What is compared, in its order. */
export const routineWords = (text: string): string[] =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9 ]/g, ' ')
    .split(/\s+/)
    .filter((word) => word && !ROUTINE_STOP_WORDS.has(word))
    .map((word) => (word.length > 3 ? word.replace(/(?:ing|ed|es|s|e)$/, '') : word));

export function scoreRoutine(spoken: string, title: string): RoutineScore {
  const said = routineWords(spoken);
  const written = routineWords(title);
  if (said.length === 0 || written.length === 0) return { score: 0, balance: 0, titleWords: written.length };
  const shares = [shareOf(said, written), shareOf(written, said)];
  return { score: Math.max(...shares), balance: Math.min(...shares), titleWords: written.length };
}

const shareOf = (words: readonly string[], others: readonly string[]) =>
  words.filter((word) => others.includes(word)).length / words.length;

/** The title that fits best; the earlier one of equals. */
export function bestRoutineTitle(spoken: string, titles: readonly string[]): string | null {
  const found = titles
    .map((title) => ({ title, ...scoreRoutine(spoken, title) }))
    .filter(({ score }) => score >= ROUTINE_MATCH_MIN)
    .toSorted((a, b) => b.score - a.score || b.balance - a.balance || a.titleWords - b.titleWords);
  return found[0]?.title ?? null;
}
