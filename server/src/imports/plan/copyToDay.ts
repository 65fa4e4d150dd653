/*
 * Turns a single list followed by a rule such as "this on Mon and Fri, Wed the same with 10 kg
 * less" into two day lines. The first is put before the list, and the second takes the place of
 * the rule and refers back to the first by its text. If the plan has day lines already, or the
 * list doesn't stand above the rule, the lines come back unchanged.
 */
import { cutLine } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { readWeekdays } from './heads.ts';
import type { PlanLine } from './Told.ts';

const CHANGED = /(?<!\p{L})(?:less|lighter|more|heavier|menos|m[aá]s)(?!\p{L})/iu;

/** "This on Mon and Fri, Wed the same with 10 kg less" below a single list is a day for what stands above, and one like it. */
export function copyToDay(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isDay = (mark: Mark | undefined) => mark?.tag === 'day' && readWeekdays(mark.text).length > 0;
  const at = lines.findIndex(({ role, marks }) => {
    const same = marks.findIndex(({ tag }) => tag === 'same');
    // With same at index 2 or later, the first mark and the one right before it are two different
    // days.
    return role === 'rule' && same > 1 && isDay(marks[0]) && isDay(marks[same - 1]);
  });
  const rule = lines[at];
  const start = lines.findIndex(({ role }) => role === 'work' || role === 'part');
  const [first, work] = [rule?.marks[0], lines[start]];
  if (!rule || !first || !work || start > at || lines.some(({ role }) => role === 'day')) return lines;
  const day = rule.marks[rule.marks.findIndex(({ tag }) => tag === 'same') - 1];
  const own = cutLine(rule, day?.start ?? 0);
  const marks = own.marks.map((mark): Mark => {
    if (mark.tag === 'same') return { ...mark, text: `same as ${first.text}` };
    // "10 kg less" is a difference from the other day, not a weight to lift, so it is tagged as a
    // step.
    return mark.tag === 'load' && CHANGED.test(mark.text) ? { ...mark, tag: 'step' } : mark;
  });
  return [
    ...lines.slice(0, start),
    { ...cutLine(rule, first.start, first.end), role: 'day', isApart: true },
    { ...work, isApart: false },
    ...lines.slice(start + 1, at),
    { ...own, marks, role: 'day', isApart: true },
    ...lines.slice(at + 1),
  ];
}
