import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { isCalled } from '../../names/isCalled.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

const DAYS = /^\s*(?:days?|d[ií]as?)(?!\p{L})/iu;
const DAYS_OF = /(?<!\p{L})d[ií]as?\s+de\s+(?:(?:el|la|los|las)\s+)?$/iu;

const isSame = (lift: string, called: string) =>
  lift.toLowerCase() === called.toLowerCase() || isCalled(lift, called);

/** "Press and bench days: chin-ups 5x10" is done on the days that these lifts are for. */
export function nameLiftDays(line: PlanLine, _index: number, lines: readonly PlanLine[]): PlanLine {
  const names = line.marks.filter(({ tag }) => tag === 'exercise' || tag === 'title');
  const last = names.findIndex(({ end }) => DAYS.test(line.text.slice(end)));
  const isAhead = names[0] !== undefined && DAYS_OF.test(line.text.slice(0, names[0].start));
  const lifts = names.slice(0, isAhead ? 1 : last + 1);
  const [first, end] = [lifts[0], lifts.at(-1)];
  if (!first || !end || hasTag(line, 'day') || line.marks.indexOf(end) === line.marks.length - 1) return line;
  const days = lines.flatMap((one) => {
    const [day, lift] = one.marks;
    const isOwn = day?.tag === 'day' && lift && lifts.some(({ text }) => isSame(lift.text, text));
    return isOwn && readWeekdays(day.text).length > 0 ? day.text : [];
  });
  if (new Set(days).size < lifts.length) return line;
  const day: Mark = { tag: 'day', text: [...new Set(days)].join(', '), start: first.start, end: end.end };
  return { ...line, role: 'day', marks: [day, ...line.marks.slice(line.marks.indexOf(end) + 1)] };
}
