/*
 * Prepares the lines of a running plan and then makes days of neighbouring lines that each tell
 * one run. The preparing steps build on each other: race weeks are split first, bracketed
 * distances then become one mark, and lines that only explain those distances are folded into the
 * line above. Lists with one amount for each week are parted last, and the search for single runs
 * works on that result.
 */
import { hasTag, joinLine, listTexts } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import { listNumbers } from '../../../values/numbers.ts';
import { holdsActivity } from '../../../names/isActivity.ts';
import type { PlanLine } from '../../Fact.ts';
import { partByLists } from './partByLists.ts';
import { partRaceWeek } from './partRaceWeek.ts';

const ONE = /^\W*(?:one|an?|1|una?)\s+(?:\p{L}+\s+){0,2}$/iu;

/** "One easy run of 30 min" and below it "one long run of 45 min" are two days. */
export function openRuns(written: readonly PlanLine[]): readonly PlanLine[] {
  // joinList has to come before joinRepeats, which compares a line with the distance marks of the
  // line above it.
  const lines = partByLists(
    written.flatMap(partRaceWeek).map(callSession).map(joinList).reduce(joinRepeats, []),
  );
  const findRun = (line?: PlanLine): Mark | undefined => {
    const [run] = line?.marks ?? [];
    const isRun = run?.tag === 'exercise' && holdsActivity(run.text);
    return isRun && line && line.role !== 'day' && ONE.test(line.text.slice(0, run.start)) ? run : undefined;
  };
  return lines.map((line, index) => {
    const run = findRun(line);
    // One such line alone stays as it is. Neighbours are looked up in lines, not in the result, so
    // both lines of a pair still find each other, and three in a row all become days.
    if (!run || !(findRun(lines[index - 1]) ?? findRun(lines[index + 1]))) return line;
    return {
      ...line,
      role: 'day',
      marks: line.marks.map((mark) => (mark === run ? { ...run, tag: 'title' } : mark)),
    };
  });
}

/** "Run 3: long" and further down "Long: week 1 7 km, week 2 8 km" */
function callSession(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  // An exercise becomes a title only if a colon follows it, the line has a week, and a day further
  // up has the same title in any case. A name that no earlier day has stays an exercise.
  const [name] = line.marks;
  const isCalled =
    name?.tag === 'exercise' &&
    line.role !== 'day' &&
    hasTag(line, 'week') &&
    /^\s*:/.test(line.text.slice(name.end)) &&
    lines
      .slice(0, index)
      .some(
        (one) =>
          one.role === 'day' &&
          listTexts(one, 'title').some((title) => title.toLowerCase() === name.text.toLowerCase()),
      );
  return isCalled ? { ...line, marks: line.marks.with(0, { ...name, tag: 'title' }) } : line;
}

/** "3 sets of (600, 400, 200)" and "4 x (800, 400)" */
const LIST = /(?:(?<!\p{L})(?:of|de)|\d\s*[x×])\s*\((\d{3,4}m?(?:\s*[,/+-]\s*\d{3,4}m?)+)\)/iu;

/** "2 x (4 x 300 m)" */
const REPEATED = /\d\s*[x×]\s*\(\d{1,2}\s*[x×]\s*\d{3,4}\s?m?(?!\d)/iu;

/** Distances in brackets are run one after the other, whatever each of them looks like. */
function joinList(line: PlanLine): PlanLine {
  // In "2 x (4 x 300 m)" both counts end up as sets, and the distance mark stays as it is.
  if (REPEATED.test(line.text) && hasTag(line, 'distance'))
    return {
      ...line,
      marks: line.marks.map((mark) =>
        mark.tag === 'reps' || mark.tag === 'rounds' ? { ...mark, tag: 'sets' } : mark,
      ),
    };
  const [all = '', list = ''] = LIST.exec(line.text) ?? [];
  // The match ends with the closing bracket, hence the -1. In "3 sets of (600, 400, 200)" the
  // match starts at 7 and is 18 long, the list is 13 long, so it runs from 11 to 24.
  const start = line.text.indexOf(all) + all.length - list.length - 1;
  const end = start + list.length;
  if (!list || hasTag(line, 'exercise')) return line;
  const way: Mark = { tag: 'distance', text: list, start, end };
  // Marks that overlap the list give way to the one distance mark, and a count before it, as in "4
  // x (800, 400)", becomes sets.
  const others = line.marks
    .filter((mark) => mark.end <= start || mark.start >= end)
    .map((mark): Mark => (mark.tag === 'reps' && mark.end <= start ? { ...mark, tag: 'sets' } : mark));
  return { ...line, marks: [...others, way].toSorted((one, other) => one.start - other.start) };
}

const SETS_OF = /(?<!\p{L})(?:sets|series)\s+(?:of|de)(?!\p{L})|\d\s*x\s*\(/iu;
const PORTIONS = /^\W*(?:the\s+)?first\s+\d+\s+(?:in|at|@|easy|hard).*last/iu;

/** Below "3 sets of (600, 400, 200)" come "600 in 2:06, 400 in 80 s" and "1 min between the reps, 4 min between the sets". */
function joinRepeats(joined: readonly PlanLine[], line: PlanLine): readonly PlanLine[] {
  const before = joined.at(-1);
  const ways = listTexts(line, 'distance').flatMap(listNumbers);
  const above = before ? listTexts(before, 'distance').flatMap(listNumbers) : [];
  // Splits must alternate strictly between distance and note, and each distance must occur in the
  // line above; a new distance keeps the line apart.
  const areSplits =
    ways.length > 1 &&
    ways.every((way) => above.includes(way)) &&
    line.marks.every(({ tag }, at) => tag === (at % 2 === 0 ? 'distance' : 'note'));
  const areRests =
    above.length > 0 && hasTag(line, 'rest') && line.marks.every(({ tag }) => tag === 'rest' || tag === 'of');
  // "12 x 300 m. First 6 in 65, last 6 in 62"
  const arePortions = line.isFurther === true && above.length > 0 && PORTIONS.test(line.text);
  const isOfSets = before !== undefined && SETS_OF.test(before.text) && (areSplits || areRests);
  // Rests keep their own marks when joined. Splits and portions shrink to one note, so their
  // distances aren't added to those above.
  if (!before || !(isOfSets || arePortions)) return [...joined, line];
  const note: Mark = { tag: 'note', text: line.text.replace(/\.$/, ''), start: 0, end: line.text.length };
  return [...joined.slice(0, -1), joinLine(before, line, areRests ? line.marks : [note])];
}
