/*
 * Applies rules that put a change of load on certain days to the weeks themselves, and returns the
 * lines that had no effect. A line is cut behind the last day named before its change, and what is
 * left goes through changeDays for those weekdays alone. Comparing tellEntries before and after
 * shows whether anything changed, so the filtering works by its side effects.
 */
import { cutLine, hasTag, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { inDigits } from '../values/numbers.ts';
import { changeDays } from './changeDays.ts';
import { readWeekdays } from './heads.ts';
import { tellEntries } from './layOut.ts';
import type { PlanWeek } from './PlanDay.ts';
import type { Context } from './tellSets.ts';
import type { Place, PlanLine } from './Told.ts';

const CHANGED =
  /\d.*(?:less|lighter|more|heavier|off|menos|m[aá]s)(?!\p{L})|(?:less|add|drop|take|quita|baja|sube).*\d|^\W*[+-]\s*\d|half|mitad/iu;
const isChange = ({ tag, text }: Mark) => (tag === 'load' || tag === 'step') && CHANGED.test(inDigits(text));

/** Does "on Wednesday the same, but 10 kg less on the first two", and gives back the lines that say something else. */
export function changeOnDays<Rule extends PlanLine & Place>(
  weeks: readonly PlanWeek[],
  lines: readonly Rule[],
  context: Context,
): Rule[] {
  return lines.filter((line) => {
    const at = line.marks.findIndex(isChange);
    // Without a change, at is -1, the slice is empty and the line is given back.
    const day = line.marks.slice(0, Math.max(0, at)).findLast(({ tag }) => tag === 'day');
    if (line.role !== 'rule' || !day || hasTag(line, 'often', 'week')) return true;
    const weekdays = readWeekdays(day.text);
    const behind = withoutTags(cutLine(line, day.end), 'same');
    const clause = {
      ...behind,
      marks: behind.marks.map((mark) => (isChange(mark) ? { ...mark, tag: 'step' as const } : mark)),
    };
    // filter visits each week, where some would stop at the first changed one and leave later
    // weeks as they were.
    const changed = weeks.filter((week) => {
      const days = week.days.filter(({ weekday }) => weekday && weekdays.includes(weekday));
      // The copy is shallow: its day objects are the week's own, so changes made inside them reach
      // the plan.
      const own = { ...week, days };
      const before = tellEntries(own);
      if (line.weeks?.(weeks.length).includes(week.number) ?? true) changeDays(own, clause, [], context);
      return tellEntries(own) !== before;
    });
    return changed.length === 0;
  });
}
