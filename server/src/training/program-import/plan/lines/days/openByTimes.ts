import { hasTag } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import { listDaysOf, readOften } from '../../../values/readOften.ts';
import { nameWeekdays, readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';

const MOST_WORDS = 4;
/** "And three times a week" */
const LEADS = /^\W*(?:(?:and|then|plus|y)\s+)?|\s+$/giu;
const READING = { pick: (low: number) => low };

const listDays = (text: string): readonly number[] =>
  readWeekdays(text).length > 0 ? readWeekdays(text) : listDaysOf(readOften(text, READING));

/** "Three times a week" names no day, but is done on some. */
const nameDays = (text: string): string =>
  readWeekdays(text).length > 0 ? text : nameWeekdays(listDays(text));

const HEAD = /^\W*(\p{L}[^:–]*?|\d[^:–]*?)(?=\s*:\s|\s+[–-]\s)/u;

/** "Three times a week: mini squats 3x10" and "alternate days - 20 min walk" tell all of these days. */
function openWithWork(line: PlanLine): PlanLine | undefined {
  const [text = ''] = HEAD.exec(line.text) ?? [];
  const marks = line.marks.filter(({ start }) => start >= text.length);
  const isWhole =
    listDays(text).length > 1 &&
    line.marks.length - marks.length < 2 &&
    hasTag({ marks }, 'exercise') &&
    !hasTag({ marks }, 'step', 'week', 'day', 'often');
  return isWhole
    ? {
        ...line,
        role: 'day',
        marks: [{ tag: 'day', text: nameDays(text), start: 0, end: text.length }, ...marks],
      }
    : undefined;
}

/** "Daily" above two exercises and "every other day" above two others open days, each its own. */
export function openByTimes(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isAbove = ({ text, marks }: PlanLine, index: number) =>
    lines[index + 1]?.role === 'work' &&
    (text.replace(LEADS, '').split(/\s+/).length <= MOST_WORDS || /:\s*$/.test(text)) &&
    marks.every(({ tag }) => tag === 'title' || tag === 'often' || tag === 'day') &&
    listDays(text).length > 0;
  if (lines.filter((line, index) => isAbove(line, index) || openWithWork(line)).length < 2) return lines;
  return lines.map((line, index) => {
    if (line.role === 'day' && line.marks[0]?.tag !== 'often') return line;
    const name = (mark: Mark): Mark => ({ ...mark, tag: 'day', text: nameDays(mark.text) });
    if (!isAbove(line, index)) return openWithWork(line) ?? line;
    // "At home, every day:" keeps where.
    const whole: Mark = { tag: 'day', text: line.text, start: 0, end: line.text.length };
    return { ...line, role: 'day', marks: (line.marks.length === 1 ? line.marks : [whole]).map(name) };
  });
}
