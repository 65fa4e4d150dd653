import { type Entry, isMeasured } from '../Entry.ts';
import { isCalledSo } from '../facts/readHead.ts';
import type { Session } from './Week.ts';

const REPEATED =
  /(?<!\p{L})(?:intervals?|speed|track|reps|repeats|series|fartlek|hills?|velocidad|pista|cuestas)(?!\p{L})/iu;

/** Whether sets are for the run of this day: "long run 7k" for one that is called so, and "6x400 m" for the intervals. */
export function isRunOf({ head, entries }: Session, { called, exerciseName, sets }: Entry): boolean {
  const names = [head.title, ...entries.map((entry) => entry.called)].filter(Boolean);
  if (!sets.some(isMeasured)) return false;
  return exerciseName
    ? called.includes(' ') && names.some((name) => isCalledSo(name, called))
    : sets.length > 1 && names.some((name) => REPEATED.test(name));
}
