/*
 * Gives a line about all runs of a week the weekdays of the week before. It walks through the plan
 * once and reads the earlier days from the lines already put out, so days filled in for one week
 * are there for the next. The line gets a day mark and matching text in front, and a week named in
 * the same line is put out as a line of its own.
 */
import { cutLine, hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../../marks/tags.ts';
import { inDigits, listNumbers } from '../../../values/numbers.ts';
import { ALL_DAYS, nameWeekdays, readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';

const RUNS = String.raw`(?:runs?|rides?|walks?|swims?|days?|sessions?|carreras?|salidas?|d[ií]as?|sesi[oó]n(?:es)?)`;
const ALL_RUNS = new RegExp(
  String.raw`^\W*(?:(?:for|on|in|of|en|para)\s+)*(?:all|both|each|every|tod[oa]s|amb[oa]s|l[oa]s|cada)\s+(?:(?:of\s+)?the\s+|l[oa]s\s+)?(?:\S+\s+)?${RUNS}\W*$`,
  'iu',
);
const SEVERAL = /^(?:runs|rides|walks|swims|carreras|salidas)$/i;
const ONLY_ONCE: readonly Tag[] = ['step', 'same', 'rest', 'reps', 'rounds', 'turn', 'load'];

const isWeek = (line: PlanLine): boolean => line.role === 'week' && hasTag(line, 'week');
const listDays = (lines: readonly PlanLine[]): readonly number[] => {
  const named = lines.flatMap((line) => listTexts(line, 'day').flatMap((day) => readWeekdays(day)));
  return ALL_DAYS.filter((weekday) => named.includes(weekday));
};

/** What a line says of all runs of its week: "all three runs" and "3 x 28 min runs". */
function findAll({ marks }: PlanLine, count: number): readonly Mark[] {
  // Words such as "all three runs" are enough by themselves. Otherwise a count of sets must equal
  // the number of weekdays and stand beside a plural: "3 x 28 min runs" needs three weekdays
  // above.
  const all = marks.filter(({ tag, text }) => tag !== 'time' && tag !== 'distance' && ALL_RUNS.test(text));
  const sets = marks.filter(({ tag, text }) => tag === 'sets' && listNumbers(inDigits(text))[0] === count);
  const runs = marks.filter(({ tag, text }) => tag === 'exercise' && SEVERAL.test(text));
  return all.length > 0 ? all : sets.length > 0 && runs.length > 0 ? [...sets, ...runs] : [];
}

/** "Week 7" and below it "all three runs: 25 min" has the days of the week before. */
export const repeatDays = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines.reduce<PlanLine[]>((done, line, index) => {
    // A week line isn't in done yet, so its place is the end of it. Without any week above, this
    // is -1 and no weekdays are taken.
    const week = isWeek(line) ? done.length : done.findLastIndex(isWeek);
    const before = done.slice(Math.max(0, done.slice(0, Math.max(0, week)).findLastIndex(isWeek)), week);
    const weekdays = week > 0 ? listDays(before) : [];
    const end = lines.findIndex((one, at) => at > index && isWeek(one));
    // Covers this week's lines both before and after this one. A weekday in any of them stops the
    // copying, also one that an earlier line of this week was given here.
    const own = [...done.slice(week), ...lines.slice(index + 1, end < 0 ? undefined : end)];
    const all = findAll(line, weekdays.length);
    const isOfAll =
      weekdays.length > 0 &&
      all.length > 0 &&
      hasTag(line, 'time', 'distance') &&
      !hasTag(line, ...ONLY_ONCE) &&
      listDays(own).length === 0;
    if (!isOfAll) return [...done, line];
    const name = nameWeekdays(weekdays);
    const day: Mark = { tag: 'day', text: name, start: 0, end: name.length };
    // The 2 is for the colon and space put behind the name; a name of 7 characters moves the other
    // marks by 9.
    const from = name.length + 2;
    const said = line.marks
      .filter((mark) => !all.includes(mark) && mark.tag !== 'week')
      .map((mark) => ({ ...mark, start: mark.start + from, end: mark.end + from }));
    const head = isWeek(line) ? [cutLine(line, 0, line.marks.find(({ tag }) => tag === 'week')?.end)] : [];
    return [
      ...done,
      ...head,
      { ...line, role: 'day', text: `${name}: ${line.text}`, marks: [day, ...said], isFurther: false },
    ];
  }, []);
