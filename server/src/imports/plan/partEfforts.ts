/*
 * Spreads a row of efforts over the weeks of a block, one line for each week. The given line stays
 * in front with only its frequency, and a step behind the last effort may fill the final week.
 */
import { onlyTags } from '../marks/MarkedLine.ts';
import type { Tag } from '../marks/tags.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { writeLine } from './partByWeek.ts';
import type { PlanLine } from './Told.ts';

const LEAST_WEEKS = 3;

/** "5 weeks: RIR 3, 2, 2, 1, then deload with half the weight" has an effort for each week. */
export function partEfforts(line: PlanLine): PlanLine[] {
  const { role, text, marks } = line;
  const length = marks.find(({ tag, text: often }) => tag === 'often' && /weeks|semanas/i.test(often));
  const [count = 0] = listNumbers(inDigits(length?.text ?? ''));
  const efforts = marks.filter(({ tag }) => tag === 'effort');
  const each = efforts.flatMap((mark) => listNumbers(mark.text));
  const last = marks.find(({ tag, start }) => tag === 'step' && start > (efforts.at(-1)?.end ?? 0));
  // Five weeks with "RIR 3, 2, 2, 1" have four efforts, so a step must follow for week 5. Without
  // a count of weeks the line stays whole.
  const isTold = each.length === count || (each.length === count - 1 && last !== undefined);
  if (role !== 'rule' || each.length < LEAST_WEEKS || !isTold) return [line];
  // The word is taken from the first effort and put before each number, as in "RIR 2".
  const [kind = ''] = /\p{L}+/u.exec(efforts[0]?.text ?? '') ?? [];
  const write = (week: number, tag: Tag, said: string): PlanLine => ({
    ...writeLine(line, [
      ['week', `Week ${week}`],
      [tag, said],
    ]),
    isApart: true,
  });
  return [
    onlyTags(line, 'often'),
    ...each.map((effort, index) => write(index + 1, 'effort', `${kind} ${effort}`)),
    ...(last && each.length < count ? [write(count, 'step', text.slice(last.start).trim())] : []),
  ];
}
