import { type Mark, SETS } from '../../marks/tags.ts';
import { hasTag } from '../../marks/MarkedLine.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

const WAY = /\s+(\d[\d.,]*\s*(?:km?|mi(?:les?)?|min(?:utes?|s)?))$/iu;

/** "Sundays 10 km" tells a day and how far somebody runs then. */
const partWay = (mark: Mark): Mark[] => {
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
  return isOnDay
    ? { ...line, role: 'day', marks: [{ ...day, start: 0, end: 0 }, run, ...line.marks.slice(2)] }
    : line;
}
