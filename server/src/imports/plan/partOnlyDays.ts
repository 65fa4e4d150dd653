/*
 * Turns a week kept to certain days into a rule that strikes the other days, and a second rule if
 * aims follow the last day. Both are written with writeLine under the same week. Lines with an
 * exercise, a "same" mark or a real change of load stay whole.
 */
import { AIMS, type Tag } from '../marks/tags.ts';
import { hasTag } from '../marks/MarkedLine.ts';
import { readWeekdays } from './heads.ts';
import { writeLine } from './partByWeek.ts';
import type { PlanLine } from './Told.ts';

const ONLY =
  /(?<!\p{L})(?:just|only|s[oó]lo|solamente)(?:\s+(?:do|train|haz|entrena))?(?:\s+(?:on|el|los))?\s*$/iu;
const NAMES = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** "Final week just do Mon and Wed (3x1000 m)" leaves all other days out, and what stands behind a day is said of it. */
export function partOnlyDays(line: PlanLine): PlanLine[] {
  const { role, text, marks } = line;
  const [week, ...others] = marks.filter(({ tag }) => tag === 'week');
  const days = marks.filter(({ tag }) => tag === 'day');
  const [first] = days;
  const isOnly =
    ['rule', 'week'].includes(role) &&
    week &&
    others.length === 0 &&
    first &&
    ONLY.test(text.slice(0, first.start));
  const kept = days.flatMap((day) => readWeekdays(day.text));
  // A step that ends in words like "just do" is only the limit itself and doesn't count as a
  // change.
  const isChanged = marks.some(({ tag, text: step }) => tag === 'step' && !ONLY.test(step));
  if (!isOnly || kept.length === 0 || isChanged || hasTag(line, 'exercise', 'same')) return [line];
  const write = (parts: readonly (readonly [Tag, string])[]): PlanLine => ({
    ...writeLine(line, [['week', week.text], ...parts]),
    role: 'rule',
  });
  // Weekdays count from 1 for Monday, hence the shift: Mon and Wed give 1 and 3, which leaves
  // Tuesday, Thursday and the rest.
  const left = NAMES.filter((_name, index) => !kept.includes(index + 1));
  const last = NAMES[(kept.at(-1) ?? 1) - 1] ?? '';
  // Only marks behind the last day count, so "(3x1000 m)" goes to Wednesday and not to Monday.
  const said = marks.filter(({ tag, start }) => start > (days.at(-1)?.end ?? 0) && tag !== 'note');
  return [
    // The sentence as it was written stands above the week.
    { ...write([['step', `no ${left.join(', ')}`]]), text },
    ...(hasTag({ marks: said }, ...AIMS)
      ? [write([['day', last], ...said.map((mark) => [mark.tag, mark.text] as const)])]
      : []),
  ];
}
