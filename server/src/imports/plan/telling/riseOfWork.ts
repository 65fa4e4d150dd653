import { AIMS } from '../../marks/tags.ts';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';
import type { Telling } from './Telling.ts';

const OF_WAY = /\d\s*(?:min\p{L}*|km?|kilom\p{L}*|miles?|millas?|m|['’])(?!\p{L})/iu;

const isRise = (line: PlanLine): boolean =>
  line.isFurther === true &&
  line.role === 'rule' &&
  hasTag(line, 'step') &&
  !hasTag(line, 'exercise', 'of', 'week', 'day');

/** "Squat 3x8. Add 2.5 kg each week" is said of the squat alone. */
export function riseOfWork({ units }: Telling, line: PlanLine, index: number): PlanLine | undefined {
  const above = units[index - 1];
  const names = above?.marks.filter(({ tag }) => tag === 'exercise') ?? [];
  const isBehind =
    above && !above.isFurther && ['work', 'day'].includes(above.role) && hasTag(above, ...AIMS);
  if (!isRise(line) || !isBehind || names.length > 1) return undefined;
  // Behind the last exercise it may be said of all lifts.
  const isLast = !units.slice(index).some(({ role }) => role === 'work' || role === 'day');
  const isOnly = units.filter(isRise).length === 1;
  if (isLast && isOnly && !listTexts(line, 'step').some((step) => OF_WAY.test(step))) return undefined;
  const end = line.text.length;
  return {
    ...line,
    // Nobody knows yet when it goes up by "2.5 kg when you get all reps".
    role: hasTag(line, 'often') ? 'work' : 'rule',
    marks: [...line.marks, ...names.map((name) => ({ ...name, start: end, end }))],
  };
}
