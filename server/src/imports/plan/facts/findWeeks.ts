import { readWeeks, type Weeks } from '../../values/readWeeks.ts';
import type { Clause } from './cutHeads.ts';

const IS_WEEK = /we?e?k|semana|sem(?!\p{L})/iu;

/** The weeks that a clause names, behind the last ones before it. "Phase 1 (weeks 1-3)" names them twice. */
export function findWeeks({ weeks }: Pick<Clause, 'weeks'>, before: number): Weeks | undefined {
  const named = weeks.toSorted(
    (one, other) => Number(IS_WEEK.test(other.text)) - Number(IS_WEEK.test(one.text)),
  );
  return named.map(({ text }) => readWeeks(text, before)).find(Boolean);
}
