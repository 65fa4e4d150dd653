/*
 * Recognises a list of long runs that has exactly one entry for each week of the plan, and puts a
 * week mark before each entry. The list may stand in a day line itself or in a further line below
 * a day without amounts, into which it is then joined.
 */
import { hasTag, joinLine, listTexts } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import { listNumbers } from '../../../values/numbers.ts';
import { readTimes } from '../../../values/readAmounts.ts';
import type { PlanLine } from '../../Fact.ts';

const LEAST_WEEKS = 3;
const JOINS = /^\s*(?:[,/]|(?:,\s*)?(?:then|and|luego|y))?\s*(?:the\s+)?$/iu;
/**
 * A distance is compared by its number as written, so 3 miles pass just as 3 km do; 1200 seconds
 * are 20 minutes.
 */
const [LEAST_KILOMETRES, LEAST_SECONDS] = [3, 1200];

/** Nobody runs "250 m, 500 m, 250 m" on three Sundays. */
const isLong = ({ tag, text }: Mark): boolean =>
  tag === 'distance'
    ? /\d\s*(?:k|mi)/i.test(text) && Number(listNumbers(text)[0]) >= LEAST_KILOMETRES
    : tag === 'time' && Number(readTimes(text)[0]) >= LEAST_SECONDS;

/** As many weeks as the plan tells, by their lines or by its length. */
const countWeeks = (lines: readonly PlanLine[]): number =>
  Math.max(
    new Set(lines.filter(({ role }) => role === 'week').flatMap((line) => listTexts(line, 'week'))).size,
    ...lines.flatMap((line) =>
      listTexts(line, 'often').flatMap((often) => (/week|seman/i.test(often) ? listNumbers(often) : [])),
    ),
  );

/** "Sundays: long run. 7 miles, 8 miles, 9 miles, then the race" tells each of four weeks its own. */
export function partByLists(lines: readonly PlanLine[]): readonly PlanLine[] {
  const weeks = countWeeks(lines);
  return lines.reduce<readonly PlanLine[]>((done, line) => {
    const before = done.at(-1);
    const isOfDay = line.isFurther === true && before?.role === 'day' && !hasTag(before, 'distance', 'time');
    const ways = line.marks.filter((mark, index) => isLong(mark) || (index > 1 && /race/i.test(mark.text)));
    const [first] = ways;
    // Every condition guards against an ordinary series: the entries must match the weeks in
    // number, nothing else may be marked after the first, and only commas, slashes or joining
    // words may stand between them.
    const isList =
      weeks >= LEAST_WEEKS &&
      ways.length === weeks &&
      first !== undefined &&
      (isOfDay || line.role === 'day') &&
      line.marks.every((mark) => ways.includes(mark) || mark.end <= first.start) &&
      ways.slice(1).every(({ start }, index) => JOINS.test(line.text.slice(ways[index]?.end, start)));
    if (!isList) return [...done, line];
    // The week marks have no width and sit at the start of their entry. With four weeks, "7 miles"
    // gets "week 1" and "the race" gets "week 4".
    const marks = line.marks.flatMap((mark): Mark[] => {
      const week = ways.indexOf(mark) + 1;
      return week > 0
        ? [{ tag: 'week', text: `week ${week}`, start: mark.start, end: mark.start }, mark]
        : [mark];
    });
    return isOfDay && before
      ? [...done.slice(0, -1), joinLine(before, line, marks)]
      : [...done, { ...line, marks }];
  }, []);
}
