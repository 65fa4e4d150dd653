/*
 * Splits or replaces plan lines that repeat something told before. partSame cuts a week line such
 * as "same but Tue 5 km" into a head that keeps "same" and further lines for its own days, and
 * nameFirst turns round each part that ends in its day. repeatShares puts earlier percentage lines
 * in the place of a line that only asks for the same ones. Both hand back the line alone where it
 * doesn't fit.
 */
import { cutLine, hasTag } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

const BETWEEN = /\s*,\s*(?:(?:and|y)\s+)?|\s+(?:and|y)\s+/giu;
const ON = /\s+(?:(?:on|for|the|el|los|para)\s+)*$/iu;
const LEADS = /^\W*(?:(?:but|and|only|just|with|do|pero|y|s[oó]lo|con|haz)\s+)*/iu;

/** "6 x 1k on the Tuesday" as "Tuesday: 6 x 1k" */
function nameFirst(part: PlanLine): PlanLine | undefined {
  const day = part.marks.at(-1);
  // The day has to end the part. A letter or digit behind it means that more is told, and the part
  // is given up.
  if (day?.tag !== 'day' || part.text.slice(day.end).replaceAll(/\W/g, '')) return undefined;
  const [lead = ''] = LEADS.exec(part.text) ?? [];
  const said = part.text.slice(lead.length, day.start).replace(ON, '');
  if (!said) return undefined;
  // The 2 is for the colon and the space behind the day. With "Tuesday" this is 7 + 2 = 9, where
  // "6 x 1k" begins in "Tuesday: 6 x 1k"; the marks move along by the same count, less the lead
  // that was cut off.
  const from = day.text.length + 2;
  const others = part.marks.slice(0, -1).map((mark): Mark => ({
    ...mark,
    // Nobody rests for half an hour.
    tag: mark.tag === 'rest' && !hasTag(part, ...SETS) ? 'time' : mark.tag,
    start: mark.start - lead.length + from,
    end: mark.end - lead.length + from,
  }));
  // "Race Sunday"
  const title: Mark = { tag: 'title', text: said, start: from, end: from + said.length };
  return {
    ...part,
    role: 'day',
    isFurther: true,
    text: `${day.text}: ${said}`,
    marks: [{ ...day, start: 0, end: day.text.length }, ...(others.length > 0 ? others : [title])],
  };
}

/** "Second week: same but Tue 5 km, Sat rest" and "the same, but 5 km on Tuesday" have days of their own beside those that they repeat. */
export function partSame(line: PlanLine): PlanLine[] {
  const [week, same, next] = line.marks;
  if (week?.tag !== 'week' || same?.tag !== 'same' || !next || !hasTag(line, 'day')) return [line];
  const head: PlanLine = { ...cutLine(line, 0, same.end), role: 'week' };
  if (next.tag === 'day') return [head, { ...cutLine(line, next.start), role: 'day', isFurther: true }];
  const rest = cutLine(line, same.end);
  // A comma or "and" that begins inside a mark belongs to what is marked, and cuts nothing.
  const ends = [...rest.text.matchAll(BETWEEN)].filter(
    ({ index }) => !rest.marks.some(({ start, end }) => start < index && end > index),
  );
  const parts = [0, ...ends.map(({ 0: gap, index }) => index + gap.length)].map((from, index) =>
    nameFirst(cutLine(rest, from, ends[index]?.index)),
  );
  const days = parts.flatMap((part) => part ?? []);
  // One part without a day at its end is enough to keep the line whole, so that no part gets lost.
  return days.length === parts.length ? [head, ...days] : [line];
}

const SAME_SHARES =
  /^\W*(?:(?:the|los)\s+)?(?:same|mismos)\s+(?:(?:sets|reps|weeks|series|semanas)\s*(?:,|&|and|y)\s*)?(?:percentages?|percents?|%s?|porcentajes)(?:\s+(?:as\s+above|again))?\W*$/iu;

/** "Same percentages" below the lift of another day are those of its weeks. */
export function repeatShares(line: PlanLine, index: number, lines: readonly PlanLine[]): readonly PlanLine[] {
  const above = lines[index - 1];
  const isOfLift = above?.role === 'day' && hasTag(above, 'exercise') && !hasTag(above, ...SETS);
  if (!isOfLift || !SAME_SHARES.test(line.text)) return [line];
  const isShare = ({ role, marks }: PlanLine) =>
    role === 'week' && marks.some(({ tag, text }) => tag === 'load' && text.includes('%'));
  const first = lines.findIndex(isShare);
  if (first < 0 || first > index) return [line];
  // Only the first unbroken run of percentage lines is repeated, up to the first line that is
  // none.
  const end = lines.findIndex((one, at) => at > first && !isShare(one));
  return lines.slice(first, end);
}
