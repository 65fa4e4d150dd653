/*
 * Settles what a warm-up or cool-down line asks for by rewriting its marks and role. The three
 * exported functions don't call one another, and each returns the line it got where its case
 * doesn't fit, or else a changed copy. One judges a line alone, while the other two also need its
 * index in the very list they are given, since they look at its neighbours.
 */
import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import { holdsActivity, isActivity } from '../../../names/isActivity.ts';
import type { PlanLine } from '../../Fact.ts';
import { COOL_DOWN, WARM_UP } from '../../facts/readPart.ts';

const isAround = ({ tag, text }: Mark): boolean =>
  tag === 'kind' && (WARM_UP.test(text) || COOL_DOWN.test(text));
const LEADS_ON = /(?<!\p{L})(?:then|luego|despu[eé]s)(?!\p{L})/iu;

/** "5 min warm up, jog on the spot, high knees" takes 5 minutes, and not 5 of each. */
export function warmUpAtOnce(line: PlanLine): PlanLine {
  const [first, second] = line.marks.filter(({ tag }) => tag === 'exercise');
  const [time, ...others] = line.marks.filter(({ tag }) => SETS.includes(tag));
  const kind = line.marks.find(isAround);
  const last = line.marks.at(-1);
  // The time must be the only amount, and the kind must end before the first exercise, or the
  // minutes could belong to something else.
  const isWhole = time?.tag === 'time' && others.length === 0 && kind && first && kind.end < first.start;
  if (line.role !== 'work' || !isWhole || !second || !last || LEADS_ON.test(line.text)) return line;
  // The second exercise and all behind it become one note, so the time is left with a single
  // exercise: "jog on the spot" stays marked, "high knees" is only told.
  const [start, end] = [second.start, last.end];
  const note: Mark = { tag: 'note', text: line.text.slice(start, end), start, end };
  return { ...line, marks: [...line.marks.filter((mark) => mark.end <= start), note] };
}

/** "Week 1: 8 x 200 m" */
const isRepeated = (line: PlanLine | undefined): boolean =>
  line?.role === 'week' && !line.isApart && hasTag(line, 'sets') && hasTag(line, 'distance', 'time');

/** "10 min jog" above "week 1: 8 x 200 m" and "5 min jog" below the last week go around the runs of each. */
export function frameWeeks(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const isRun =
    (line.role === 'work' || line.role === 'more') &&
    hasTag(line, 'distance', 'time') &&
    !hasTag(line, 'sets', 'reps', 'rounds') &&
    listTexts(line, 'exercise').every(holdsActivity);
  // Between two such weeks a line counts as the cool down of the upper one, because this is asked
  // first.
  const isBehind = !line.isApart && isRepeated(lines[index - 1]);
  if (!isRun || !(isBehind || isRepeated(lines[index + 1]))) return line;
  const title: Mark = { tag: 'title', text: isBehind ? 'cool down' : 'warm up', start: 0, end: 0 };
  return { ...line, role: 'part', marks: [title, ...line.marks] };
}

const isHead = ({ role }: PlanLine): boolean => role === 'day' || role === 'week';
const isInPlace = (line: PlanLine): boolean =>
  hasTag(line, 'exercise') && !listTexts(line, 'exercise').some(isActivity);

/** Nobody who lifts has to run because of a "10 min warm up". */
export function leaveWarmUp(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const isOpen =
    line.role === 'work' &&
    line.marks.some(isAround) &&
    line.marks.every((mark) => isAround(mark) || mark.tag === 'time' || mark.tag === 'note');
  if (!isOpen) return line;
  const end = lines.findIndex((one, at) => at > index && isHead(one));
  // Without a head above, findLastIndex gives -1 and the slice starts at 0; without one below, it
  // runs to the last line.
  const day = lines.slice(lines.slice(0, index).findLastIndex(isHead) + 1, end < 0 ? undefined : end);
  const work = day.filter((one) => hasTag(one, ...SETS) && !one.marks.some(isAround));
  const toTitle = (mark: Mark): Mark => (isAround(mark) ? { ...mark, tag: 'title' } : mark);
  // The test for reps comes first because every() also holds for an empty list, so a day with
  // nothing but the warm-up keeps it as work.
  return work.some((one) => hasTag(one, 'reps')) && work.every(isInPlace)
    ? { ...line, role: 'part', marks: line.marks.map(toTitle) }
    : line;
}
