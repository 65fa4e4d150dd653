/*
 * Spreads a line that lists one value per week over those weeks. It first settles how many weeks
 * there are, from the weeks named or from the longest list, and then takes from each list of that
 * length the value at the week's place. An exercise keeps everything in one line, while other
 * lines become one rule for each week.
 */
import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark, Tag } from '../marks/tags.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { readWeeks } from './heads.ts';
import { writeLine } from './partByWeek.ts';
import type { PlanLine } from './Told.ts';

const BY_WEEK =
  /(?<!\p{L})(?:by\s+(?:the\s+)?week|week\s+(?:by|to)\s+week|seg[uú]n\s+la\s+semana|semana\s+a\s+semana|por\s+semanas)(?!\p{L})/iu;
/** "12, 10, 8 over the 3 weeks" */
const OVER =
  /(?<!\p{L})(?:over|across|during|durante|a\s+lo\s+largo\s+de)\s+(?:(?:the|las)\s+)?(\d+)\s+(?:weeks|semanas)(?!\p{L})/iu;
const LISTED: readonly Tag[] = ['sets', 'reps', 'load', 'effort', 'time'];

/** "3x15 / 12 / 10 by week" and "squat 3x15/12/10 (weeks 1/2/3)" have one number for each week. */
export function listByWeek(line: PlanLine): PlanLine[] {
  const { role, text, marks } = line;
  const named = marks.find(({ tag, text: week }) => tag === 'week' && listNumbers(week).length > 1);
  const weeks = named && readWeeks(named.text)?.(0);
  const most = Math.max(0, ...marks.map(countListed));
  // "12, 10, 8 over the 3 weeks" counts only in a rule, and only if the number of weeks equals the
  // length of the longest list.
  const isByWeek = BY_WEEK.test(text) || (role === 'rule' && Number(OVER.exec(inDigits(text))?.[1]) === most);
  // Named weeks go before the length of the lists. With three weeks and a single list of four
  // values no list fits, and the line is returned as it is.
  const count = weeks?.length ?? (isByWeek ? most : 0);
  const isListed = (mark: Mark) => countListed(mark) === count;
  if (count < 2 || !marks.some(isListed) || hasTag(line, 'day', 'step', 'same')) return [line];
  const others = marks.filter(({ tag }) => tag !== 'week' && tag !== 'often');
  // For "3x15 / 12 / 10 by week" the 3 is no list and is repeated, so week 1 has 3 and 15, week 2
  // has 3 and 12, and week 3 has 3 and 10.
  const each = (weeks ?? Array.from({ length: count }, (_none, index) => index + 1)).map(
    (week, index): [Tag, string][] => [
      ['week', `Week ${week}`],
      ...others.flatMap((mark): [Tag, string][] =>
        isListed(mark)
          ? [[mark.tag, takeOne(mark.text, index)]]
          : IS_OF_SETS.has(mark.tag)
            ? [[mark.tag, mark.text]]
            : [],
      ),
    ],
  );
  // What tells nothing of the sets, such as the name of the exercise, is said once and not again
  // for each week.
  const own = others.flatMap((mark): [Tag, string][] =>
    isListed(mark) || IS_OF_SETS.has(mark.tag) ? [] : [[mark.tag, mark.text]],
  );
  if (role === 'work' && hasTag(line, 'exercise')) return [writeLine(line, [...own, ...each.flat()])];
  // Only the first rule may stand apart, so that the weeks stay together as one group.
  return each.map((parts, index) => ({
    ...writeLine(line, [...parts, ...own]),
    role: 'rule' as const,
    isApart: line.isApart && index === 0,
  }));
}
const IS_OF_SETS: ReadonlySet<Tag> = new Set(LISTED);

const countListed = ({ tag, text }: Mark): number =>
  LISTED.includes(tag) && /\d\s*[/,]\s*\d/.test(text) ? listNumbers(text).length : 0;

/** "65 kg" of "60/65/70 kg" */
const takeOne = (text: string, index: number): string =>
  `${listNumbers(text)[index]}${/\d(\s*[^\d]*)$/.exec(text)?.[1] ?? ''}`;
