import { listRemarks } from '../../marks/noteRemarks.ts';
import type { Entry } from '../Entry.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { areAll } from '../weeks/findMeant.ts';
import { type Now, placeOf, tell } from './Now.ts';

const IS_HEAD: ReadonlySet<string> = new Set(['day', 'week', 'part']);

/** What is said of all exercises stands on the day, and not beside each of them. */
const listEntries = (fact: Fact): readonly Entry[] =>
  fact.is === 'work'
    ? fact.entries
    : fact.is === 'said' && fact.saying.sets && !fact.saying.of.every(areAll)
      ? [fact.saying.sets]
      : [];

/** All words that exercises have by now. */
const tellHeard = (facts: readonly Fact[]): string =>
  facts
    .flatMap(listEntries)
    .flatMap(({ called, notes, sets }) => [called, ...notes, ...sets.map(({ said }) => said)])
    .join('\n');

/** "Thursday, easy, in the park" opens a day, and what else it says stands there, unless it went to an exercise. */
export function keepWords(now: Now, line: PlanLine, told: readonly Fact[]) {
  if (!IS_HEAD.has(line.role) || told.some(({ is }) => is === 'note')) return;
  const heard = tellHeard(told);
  const days = told.filter(({ is }) => is === 'day');
  for (const { line: said, ...place } of days.length > 0 ? days : [{ ...placeOf(now), line }]) {
    const known = `${heard}\n${place.head?.title}`;
    const words = listRemarks(said).filter(({ text }) => !known.includes(text));
    const text = words.map((mark) => mark.text).join(', ');
    if (text) tell(now, { ...said, text, marks: words }, place, { is: 'note' });
  }
}
