import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { isPartOfSession, isStretch } from '../names/nameExercise.ts';
import { isAim } from '../work/partWork.ts';
import type { PlanLine } from './Told.ts';

/** "2 km easy + 4 strides" is one run. */
export function withoutParts(line: PlanLine): PlanLine {
  const isMeasured = hasTag(line, 'time', 'distance') && !hasTag(line, 'reps');
  const marks = line.marks.map((mark, index): Mark => {
    const [before, next] = [line.marks[index - 1], line.marks[index + 1]];
    // "10 min jog and stretch"
    const isBeside =
      before !== undefined &&
      !(next && isAim(next)) &&
      /^\s*(?:\+|and|y|&)\s*$/i.test(line.text.slice(before.end, mark.start));
    const isPart = isPartOfSession(mark.text, isMeasured) || (isMeasured && isBeside && isStretch(mark.text));
    if (mark.tag !== 'exercise' || !isPart) return mark;
    const start = isBeside && isStretch(mark.text) ? before.end : mark.start;
    return { ...mark, tag: 'note', start, text: line.text.slice(start, mark.end).trim() };
  });
  return { ...line, marks };
}

/** "4 strides" */
export const isCountedPart = (line: Pick<PlanLine, 'text' | 'marks'>): boolean =>
  hasTag(line, 'sets') &&
  !hasTag(line, 'reps') &&
  line.marks.some(({ tag, text }) => tag === 'note' && isPartOfSession(text, false));
