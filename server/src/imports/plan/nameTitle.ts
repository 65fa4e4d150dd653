/*
 * Turns the first line into a title when it is work with unknown exercise names, the next line
 * stands apart and a day follows somewhere below. The text is trimmed, so its one mark runs from 0
 * to its length.
 */
import { listTexts } from '../marks/MarkedLine.ts';
import type { IsExercise } from '../values/Reading.ts';
import type { PlanLine } from './Told.ts';

/** "StrongLifts 5x5" alone above all days is what the plan is called, and no exercise. */
export function nameTitle(lines: readonly PlanLine[], isExercise: IsExercise): readonly PlanLine[] {
  const [first, next, ...others] = lines;
  const names = first ? listTexts(first, 'exercise') : [];
  const isName =
    first?.role === 'work' &&
    next?.isApart === true &&
    names.length > 0 &&
    !names.some(isExercise) &&
    [next, ...others].some(({ role }) => role === 'day');
  if (!isName) return lines;
  const text = first.text.trim();
  return [
    { ...first, role: 'title', text, marks: [{ tag: 'title', text, start: 0, end: text.length }] },
    next,
    ...others,
  ];
}
