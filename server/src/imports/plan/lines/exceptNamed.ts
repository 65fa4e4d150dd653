/*
 * Recasts the exercise that ends a rule or week line as an "of" mark for everything but itself, if
 * the words just before it make an exception.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import { OTHERS } from '../createCheck.ts';
import type { PlanLine } from '../Told.ts';

const EXCEPT =
  /(?<!\p{L})(?:except(?:\s+for)?|apart\s+from|but\s+not|not|menos|salvo|excepto)\s+(?:(?:on|en|the|las?|los|el)\s+)*$/iu;

/** "4 sets of everything except the plank" is said of all but one, and not of the plank. */
export function exceptNamed(line: PlanLine): PlanLine {
  const last = line.marks.at(-1);
  const isExcepted =
    (line.role === 'rule' || line.role === 'week') &&
    last?.tag === 'exercise' &&
    hasTag(line, 'sets', 'step', 'reps') &&
    !hasTag(line, 'rest') &&
    EXCEPT.test(line.text.slice(line.marks.at(-2)?.end ?? 0, last.start));
  if (!isExcepted) return line;
  // An "of" mark that already speaks of the others is dropped, so that the line doesn't say twice
  // whom it is meant for.
  const others = line.marks.slice(0, -1).filter(({ tag, text }) => tag !== 'of' || !OTHERS.test(text));
  return { ...line, marks: [...others, { ...last, tag: 'of', text: `everything except ${last.text}` }] };
}
