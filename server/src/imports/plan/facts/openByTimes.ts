import { listDaysOf, readOften } from '../../values/readOften.ts';
import { nameWeekdays, readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

const MOST_WORDS = 4;
const READING = { pick: (low: number) => low };

const listDays = (text: string): readonly number[] =>
  readWeekdays(text).length > 0 ? readWeekdays(text) : listDaysOf(readOften(text, READING));

/** "Three times a week" names no day, but is done on some. */
const nameDays = (text: string): string =>
  readWeekdays(text).length > 0 ? text : nameWeekdays(listDays(text));

/** "Daily" above two exercises and "every other day" above two others open days, each its own. */
export function openByTimes(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isHead = ({ text, marks }: PlanLine, index: number) =>
    lines[index + 1]?.role === 'work' &&
    (text.trim().split(/\s+/).length <= MOST_WORDS || /:\s*$/.test(text)) &&
    marks.every(({ tag }) => tag === 'title' || tag === 'often' || tag === 'day') &&
    listDays(text).length > 0;
  if (lines.filter(isHead).length < 2) return lines;
  return lines.map((line, index) =>
    line.role !== 'day' && isHead(line, index)
      ? {
          ...line,
          role: 'day',
          // "At home, every day:" keeps where.
          marks: (line.marks.length === 1
            ? line.marks
            : [{ tag: 'day' as const, text: line.text, start: 0, end: line.text.length }]
          ).map((mark) => ({ ...mark, tag: 'day', text: nameDays(mark.text) })),
        }
      : line,
  );
}
