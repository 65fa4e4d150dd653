import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

const MOST_WORDS = 4;

/** "Daily" above two exercises and "every other day" above two others open days, each its own. */
export function openByTimes(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isHead = ({ text, marks }: PlanLine, index: number) =>
    lines[index + 1]?.role === 'work' &&
    (text.trim().split(/\s+/).length <= MOST_WORDS || /:\s*$/.test(text)) &&
    marks.every(({ tag }) => tag === 'title' || tag === 'often' || tag === 'day') &&
    readWeekdays(text).length > 0;
  if (lines.filter(isHead).length < 2) return lines;
  return lines.map((line, index) =>
    line.role !== 'day' && isHead(line, index)
      ? {
          ...line,
          role: 'day',
          // "At home, every day:" keeps where.
          marks:
            line.marks.length === 1
              ? line.marks.map((mark) => ({ ...mark, tag: 'day' }))
              : [{ tag: 'day', text: line.text, start: 0, end: line.text.length }],
        }
      : line,
  );
}
