import { hasTag } from '../../marks/MarkedLine.ts';
import type { Tag } from '../../marks/tags.ts';
import { isWithinDay, listDaysOf, readOften } from '../../values/readOften.ts';
import { ALL_DAYS } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';
import { type Now, tell, tellWhen, hasTold } from './Now.ts';
import { readEntries } from './readEntries.ts';
import { findWeeksAround } from './weeksOfRule.ts';

const GENTLE = /(?<!\p{L})(?:walk|stroll|stretch|mobility|foam|camin|anda|pase|estir|movilidad)\p{L}*/iu;

const TOLD: ReadonlySet<Tag> = new Set(['exercise', 'time', 'distance', 'often', 'day', 'note']);

/** "Also walk 30 minutes a day" is done between the days of training as well. */
export function tellDaily(now: Now, line: PlanLine): boolean {
  const names = line.marks.filter(({ tag }) => tag === 'exercise');
  const isEveryDay = line.marks.some(
    ({ tag, text }) =>
      (tag === 'often' || tag === 'day') &&
      listDaysOf(readOften(text, now.context.reading)).length === ALL_DAYS.length,
  );
  const isDaily =
    isEveryDay &&
    GENTLE.test(names[0]?.text ?? '') &&
    hasTag(line, 'time', 'distance') &&
    line.marks.every(({ tag }) => TOLD.has(tag)) &&
    line.role !== 'day' &&
    !tellWhen(line) &&
    hasTold(now, 'work');
  if (!isDaily) return false;
  const entries = readEntries(line, now.context, false);
  for (const { notes } of entries) if (isWithinDay(line.text)) notes.push(line.text.trim());
  const weeks = line.role === 'rule' ? findWeeksAround(now, line) : now.weeks;
  tell(now, line, { weeks }, { is: 'daily', entries });
  return true;
}
