/*
 * Finds runs that are written without a plain day heading and gives their lines the marks and role
 * of a day, or of a rule. The first pass takes a line at a time: it splits amounts off weekday
 * marks, then looks for a bare list of numbered runs or for a run with one weekday. The second
 * needs the whole plan, because a weekly run is known by the lines around it.
 */
import { type Mark, SETS } from '../../../marks/tags.ts';
import { hasTag } from '../../../marks/MarkedLine.ts';
import { holdsActivity } from '../../../names/isActivity.ts';
import { listNumbers } from '../../../values/numbers.ts';
import { readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';

const WAY = /\s+(\d[\d.,]*\s*(?:km?|mi(?:les?)?|min(?:utes?|s)?))$/iu;

/** "Sundays 10 km" tells a day and how far somebody runs then. */
const partWay = (mark: Mark): Mark[] => {
  // Without a match the length is 0, and -0 falls through to undefined, which keeps the whole
  // text. "Sundays 10 km" from 0 to 13 becomes "Sundays" from 0 to 7 and "10 km" from 8 to 13.
  const [behind = '', way = ''] = (mark.tag === 'day' && WAY.exec(mark.text)) || [];
  const text = mark.text.slice(0, -behind.length || undefined);
  if (!way || readWeekdays(text).length === 0) return [mark];
  const tag = /min/i.test(way) ? 'time' : 'distance';
  return [
    { ...mark, text, end: mark.start + text.length },
    { tag, text: way, start: mark.end - way.length, end: mark.end },
  ];
};

const RUNS = /^\W*(?:runs?|rides?|swims?|workouts?|sessions?)\s+(\d(?:\s*(?:,|&|and)\s*\d)+)\W*$/iu;

/** "Run 1, 2 and 3:" and "long run Sunday 22 km" open days, however they're marked. */
export function openRunDays(written: PlanLine, _index: number, lines: readonly PlanLine[]): PlanLine {
  const line = { ...written, marks: written.marks.flatMap(partWay) };
  const [, numbers] = RUNS.exec(line.text) ?? [];
  if (numbers) {
    const { length } = listNumbers(numbers);
    // The comparison is with written, since line is a fresh copy that the list doesn't hold. With
    // no other day, "Run 1, 2 and 3:" is a rule, "3 times a week"; beside other days it opens
    // "Days 1, 2 and 3".
    const isOnly = !lines.some((one) => one !== written && one.role === 'day');
    const head: Mark = isOnly
      ? { tag: 'often', text: `${length} times a week`, start: 0, end: 0 }
      : { tag: 'day', text: `Days ${numbers}`, start: 0, end: line.text.length };
    return { ...line, role: isOnly ? 'rule' : 'day', marks: [head] };
  }
  const [run, day, way] = line.marks;
  const isOnDay =
    line.role === 'work' &&
    run?.tag === 'exercise' &&
    holdsActivity(run.text) &&
    day?.tag === 'day' &&
    readWeekdays(day.text).length === 1 &&
    way !== undefined &&
    hasTag({ marks: [way] }, ...SETS);
  // The day goes to the front with no width, so the marks stay sorted by start although the run is
  // written first.
  return isOnDay
    ? { ...line, role: 'day', marks: [{ ...day, start: 0, end: 0 }, run, ...line.marks.slice(2)] }
    : line;
}

const ONE_RUN =
  /^(?!.*(?<!\p{L})(?:two|three|twice|dos|tres|[2-9])(?!\p{L})).*(?<!\p{L})(?:runs?|running|jog|carrera|correr)(?!\p{L})/iu;

/** "Plus one run a week:" below the days, and above what each week runs, is a day of its own. */
export function openWeeklyRun(lines: readonly PlanLine[]): readonly PlanLine[] {
  const days = lines.findIndex(({ role }) => role === 'day');
  const isLed = ({ role, text, marks }: PlanLine, index: number) =>
    ((role === 'rule' && hasTag({ marks }, 'often')) || role === 'day') &&
    ONE_RUN.test(text) &&
    !hasTag({ marks }, 'day', 'week', ...SETS) &&
    lines.slice(0, index).every((line) => line.role !== 'week') &&
    lines[index + 1]?.role === 'week' &&
    lines
      .slice(index + 1, index + 3)
      .every((line) => line.role === 'week' && hasTag(line, 'time', 'distance'));
  // Only the first fitting line is changed; -1 equals no index, so then all lines stay as they
  // are.
  const weekly = lines.findIndex((line, index) => days >= 0 && index > days && isLed(line, index));
  return lines.map((line, index): PlanLine => {
    if (index !== weekly) return line;
    const text = /carrera|correr/i.test(line.text) ? 'Correr' : 'Run';
    return { ...line, role: 'day', marks: [{ tag: 'title', text, start: 0, end: line.text.length }] };
  });
}
