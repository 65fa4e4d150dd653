import { listTexts } from '../marks/MarkedLine.ts';
import type { PlanLine, Told } from './Told.ts';

const WITHOUT = /^\W*(?:no|skip|leave\s+out|avoid|without|sin|evita|s[aá]ltate)\W*$/iu;
const FIRST_WEEKS =
  /^\W*(?:for\s+)?(?:the\s+)?first\s.*weeks?\W*$|primeras?\s.*semanas?|primeras\s+semanas/iu;

const leavesOut = ({ marks }: Pick<PlanLine, 'marks'>): boolean =>
  marks.some(({ tag }) => tag === 'exercise') &&
  marks.some(({ tag }) => tag === 'step') &&
  marks.every(({ tag, text }) => (tag === 'step' ? WITHOUT.test(text) : tag === 'exercise'));

/** "Skip lunges for the first 2 weeks" is said of those weeks, and not of how often somebody trains. */
export function nameFirstWeeks(line: PlanLine): PlanLine {
  const isSpan = ({ tag, text }: PlanLine['marks'][number]) => tag === 'often' && FIRST_WEEKS.test(text);
  const others = line.marks.filter((mark) => !isSpan(mark));
  if (line.role !== 'rule' || others.length === line.marks.length || !leavesOut({ marks: others }))
    return line;
  return { ...line, marks: line.marks.map((mark) => (isSpan(mark) ? { ...mark, tag: 'week' } : mark)) };
}

/** "Weeks 1-2: no lunges" leaves them in the weeks that follow. */
export const isLeftOut = (one: Told): boolean =>
  one.is === 'change' &&
  one.weeks !== undefined &&
  listTexts(one.line, 'exercise').length > 0 &&
  leavesOut(one.line);
