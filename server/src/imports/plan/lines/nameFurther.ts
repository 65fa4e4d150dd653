/*
 * Hands the exercises of one rise to the rise below it when that one names none. It looks at the
 * line as already rewritten, so the names travel on: weeks 5-6 get them from weeks 3-4, and weeks
 * 7-8 from weeks 5-6.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const RISES = /\d\s*(?:kgs?|kilos?|lbs?|%)/i;
const tagsOf = ({ marks }: PlanLine) => marks.map(({ tag }) => tag).join();
const isRise = (line: PlanLine | undefined): line is PlanLine =>
  line !== undefined &&
  ['rule', 'week'].includes(line.role) &&
  line.marks.some(({ tag, text }) => tag === 'step' && RISES.test(text));

/** "Weeks 3-4 add 5 kg on the pull-ups. Weeks 5-6 add 7.5 kg" speaks of the same exercises. */
export const nameFurther = (lines: readonly PlanLine[]): PlanLine[] =>
  lines.reduce<PlanLine[]>((done, line) => {
    const before = done.at(-1);
    const isFurther =
      isRise(line) &&
      tagsOf(line) === 'week,step' &&
      isRise(before) &&
      hasTag(before, 'week') &&
      hasTag(before, 'exercise');
    const place = line.marks.at(-1)?.end ?? 0;
    // The copied names have no words in this line, so they get an empty span behind its last mark.
    const names = (isFurther ? before.marks : []).flatMap((mark): Mark[] =>
      mark.tag === 'exercise' ? [{ ...mark, start: place, end: place }] : [],
    );
    return [...done, isFurther ? { ...line, role: 'rule', marks: [...line.marks, ...names] } : line];
  }, []);
