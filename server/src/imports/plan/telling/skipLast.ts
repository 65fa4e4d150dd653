/*
 * Takes a line such as "skip on deload" as said of the entries told just before it, and tells a
 * made-up "no ..." line for each named one. These lines go to the same list, either as a change
 * for given weeks or as something for lighter ones.
 */
import type { Mark } from '../../marks/tags.ts';
import { readWeeks } from '../heads.ts';
import type { Telling } from './Telling.ts';
import type { PlanLine } from '../Told.ts';

const SKIPPED =
  /^\W*(?:not|no|(?:skip|drop|miss)(?:\s+(?:it|that|this|these|those|them))?|leave\s+(?:it|that|this|these|those|them)\s+out|s[aá]ltatel[oa]s?|qu[ií]tal[oa]s?)\s+(?:(?:in|on|for|during|en)\s+)?((?:the\s+|la\s+|el\s+)?(?:(?:we?e?k|semana)\s+\d{1,2}|(?:last|[uú]ltima)\s+(?:week|semana)|de-?load(?:\s+week)?|(?:semana\s+de\s+)?descarga))\W*$/iu;

/** "Every session: 50 push-ups. Skip on deload." leaves out what was told last. Tells whether it is said. */
export function skipLast(now: Telling, line: PlanLine): boolean {
  const [, when = ''] = SKIPPED.exec(line.text) ?? [];
  const last = now.told.at(-1);
  // Entries bound to a day or to weeks are not touched; the caller gets false and can read the
  // line otherwise.
  if (!when || last?.is !== 'entries' || last.day || last.weeks) return false;
  const weeks = readWeeks(when);
  for (const { exerciseName } of last.entries) {
    if (!exerciseName) continue;
    // The marks must fit this new text, not the original line: in "no push-ups", "no" is 0 to 2
    // and the exercise 3 to 11.
    const text = `no ${exerciseName}`;
    const marks: Mark[] = [
      { tag: 'step', text: 'no', start: 0, end: 2 },
      { tag: 'exercise', text: exerciseName, start: 3, end: text.length },
    ];
    const told: PlanLine = { ...line, text, marks };
    now.told.push(weeks ? { weeks, is: 'change', line: told } : { is: 'lighter', line: told });
  }
  return true;
}
