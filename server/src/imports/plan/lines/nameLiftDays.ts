/*
 * Reads a day's title as an exercise where the plan names its days by lifts, which takes two days
 * that already do so.
 */
import { listTexts } from '../../marks/MarkedLine.ts';
import { BASICS } from '../../names/lifts.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { isRestDay } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const isOnly = ({ role, marks }: PlanLine, tag: 'exercise' | 'title') =>
  role === 'day' && marks.length === 2 && marks[0]?.tag === 'day' && marks[1]?.tag === tag;

/** Beside "Mon - squat" and "Tue - bench" a "Fri - press" names its lift as well. */
export function nameLiftDays(lines: readonly PlanLine[], isExercise: IsExercise): readonly PlanLine[] {
  if (lines.filter((line) => isOnly(line, 'exercise')).length < 2) return lines;
  return lines.map((line) => {
    const [title = ''] = listTexts(line, 'title');
    // Rest days are ruled out before the title is looked up, and a title that is neither a basic
    // lift nor a known exercise stays a title.
    if (!isOnly(line, 'title') || isRestDay(title) || !(BASICS.test(title) || isExercise(title))) return line;
    return {
      ...line,
      marks: line.marks.map((mark) => (mark.tag === 'title' ? { ...mark, tag: 'exercise' as const } : mark)),
    };
  });
}
