import { readWeeks, type Weeks } from '../../values/readWeeks.ts';
import type { Clause } from './cutHeads.ts';

/** The weeks that a clause names, behind the last ones before it. */
export const findWeeks = ({ weeks }: Pick<Clause, 'weeks'>, before: number): Weeks | undefined =>
  weeks.map(({ text }) => readWeeks(text, before)).find(Boolean);
