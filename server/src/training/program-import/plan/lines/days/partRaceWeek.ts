/*
 * Splits a week line that tells a repeated run and then a race into the bare week, one day for
 * each run, and the day of the race. A line that fails any check is returned whole.
 */
import { cutLine, hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import { holdsActivity } from '../../../names/isActivity.ts';
import type { PlanLine } from '../../Fact.ts';

const THEN = /,?\s+(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s)(?!\p{L})\s*/iu;
/**
 * Digits and letters on either side are refused, so the 2 in "25 min" is no count.
 */
const COUNTS: readonly (readonly [RegExp, number])[] = [
  [/(?<![\p{L}\d])(?:twice|two|2x?|dos)(?![\p{L}\d])/iu, 2],
  [/(?<![\p{L}\d])(?:three|3x?|tres)(?![\p{L}\d])/iu, 3],
];

const openDay = (line: PlanLine, name: string): PlanLine => {
  const day: Mark = { tag: 'day', text: name, start: 0, end: 0 };
  return { ...line, role: 'day', isApart: false, marks: [day, ...line.marks] };
};

/** "Week 8: run 25 min twice, then your 5k on Saturday" has three days. */
export function partRaceWeek(line: PlanLine): readonly PlanLine[] {
  const [week, ...marks] = line.marks;
  const count = marks.find(({ tag, text }) => tag !== 'exercise' && COUNTS.some(([is]) => is.test(text)));
  const then = THEN.exec(line.text.slice(count?.end ?? 0));
  if (line.role !== 'week' || week?.tag !== 'week' || !count || !then) return [line];
  // The word is searched from the end of the count, so its index is added to that. In the example
  // "twice" ends at 24, the runs are cut there, and the race starts at 31, behind ", then ".
  const end = count.end + then.index;
  const runs = cutLine({ ...line, marks: marks.filter((mark) => mark !== count) }, week.end, end);
  const race = cutLine(line, end + then[0].length);
  const isRun = listTexts(runs, 'exercise').some(holdsActivity) && hasTag(runs, 'time', 'distance');
  if (!isRun || !hasTag(race, 'day', 'title') || hasTag(race, 'rounds', 'sets')) return [line];
  const times = COUNTS.find(([is]) => is.test(count.text))?.[1] ?? 1;
  return [
    cutLine(line, 0, week.end),
    ...Array.from({ length: times }, (_none, index) => openDay(runs, `Run ${index + 1}`)),
    { ...race, role: 'day', isApart: false },
  ];
}
