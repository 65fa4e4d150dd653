import { hasTag, joinLine, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import type { PlanLine } from '../Fact.ts';
import { partRaceWeek } from './partRaceWeek.ts';

const ONE = /^\W*(?:one|an?|1|una?)\s+(?:\p{L}+\s+){0,2}$/iu;

/** "One easy run of 30 min" and below it "one long run of 45 min" are two days. */
export function openRuns(written: readonly PlanLine[]): readonly PlanLine[] {
  const lines = openOnly(written.flatMap(partRaceWeek).map(openEvery).reduce(joinRepeats, []));
  const findRun = (line?: PlanLine): Mark | undefined => {
    const [run] = line?.marks ?? [];
    const isRun = run?.tag === 'exercise' && holdsActivity(run.text);
    return isRun && line && line.role !== 'day' && ONE.test(line.text.slice(0, run.start)) ? run : undefined;
  };
  return lines.map((line, index) => {
    const run = findRun(line);
    if (!run || !(findRun(lines[index - 1]) ?? findRun(lines[index + 1]))) return line;
    return {
      ...line,
      role: 'day',
      marks: line.marks.map((mark) => (mark === run ? { ...run, tag: 'title' } : mark)),
    };
  });
}

const EVERY = /^\W*(?:every|each|cada)\s+\p{L}+\s*[:,]/iu;

/** "Every Tuesday: 30 min easy" opens it as "Tuesday: 30 min easy" does, and so does "Saturdays we practise:" above its weeks. */
function openEvery(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [day] = line.marks;
  const isOfOne = line.role === 'rule' && day?.tag === 'day' && readWeekdays(day.text).length === 1;
  const isTold = EVERY.test(line.text) && hasTag(line, 'time', 'distance', 'title');
  const isAbove = lines[index + 1]?.role === 'week' && /:\W*$/.test(line.text);
  return isOfOne && (isTold || isAbove) ? { ...line, role: 'day' } : line;
}

const SETS_OF = /(?<!\p{L})(?:sets|series)\s+(?:of|de)(?!\p{L})/iu;

/** Below "3 sets of (600, 400, 200)" come "600 in 2:06, 400 in 80 s" and "1 min between the reps, 4 min between the sets". */
function joinRepeats(joined: readonly PlanLine[], line: PlanLine): readonly PlanLine[] {
  const before = joined.at(-1);
  const ways = listTexts(line, 'distance').flatMap(listNumbers);
  const above = before ? listTexts(before, 'distance').flatMap(listNumbers) : [];
  const areSplits =
    ways.length > 1 &&
    ways.every((way) => above.includes(way)) &&
    line.marks.every(({ tag }, at) => tag === (at % 2 === 0 ? 'distance' : 'note'));
  const areRests =
    above.length > 0 && hasTag(line, 'rest') && line.marks.every(({ tag }) => tag === 'rest' || tag === 'of');
  if (!before || !SETS_OF.test(before.text) || !(areSplits || areRests)) return [...joined, line];
  const note: Mark = { tag: 'note', text: line.text.replace(/\.$/, ''), start: 0, end: line.text.length };
  return [...joined.slice(0, -1), joinLine(before, line, areSplits ? [note] : line.marks)];
}

/** "Thursday's session is 5 x 300 m" and "run 20 min in week 1, 25 min in week 2" are done where nothing else is. */
const openOnly = (lines: readonly PlanLine[]): readonly PlanLine[] => {
  const isOpen = lines.some(({ role }) => ['work', 'day', 'week', 'part'].includes(role));
  return lines.map((line) => {
    if (isOpen || line.role !== 'rule' || !hasTag(line, 'distance', 'time')) return line;
    if (hasTag(line, 'day') && hasTag(line, 'sets')) return { ...line, role: 'day' };
    // "In week 1 run 20 min" tells no more than that week.
    const isRun =
      listTexts(line, 'exercise').some(holdsActivity) &&
      hasTag(line, 'week') &&
      line.marks[0]?.tag !== 'week';
    return isRun ? { ...line, role: 'work' } : line;
  });
};
