/*
 * Lends a bare number the tag and wording of the amount told for an earlier week, within a line
 * and across week lines that follow one another.
 */
import { AIMS, type Mark, type Tag } from '../../../marks/tags.ts';
import { inDigits } from '../../../values/numbers.ts';
import type { PlanLine } from '../../Fact.ts';

const ONLY_NUMBER = /^\d{1,3}$/;
const AMOUNTS: ReadonlySet<Tag> = new Set([...AIMS, 'sets', 'rounds', 'load', 'effort']);

/** What each week of a line tells, whether it is named before or behind. */
const partAtWeeks = ({ marks }: PlanLine): readonly (readonly Mark[])[] => {
  const weeks = marks.flatMap(({ tag }, index) => (tag === 'week' ? index : []));
  // With one week or none the whole line is a single part, so its amount may stand on either side
  // of the week; with more, what precedes the first week is a part too.
  const ends = weeks.length > 1 ? weeks : [];
  return [0, ...ends].map((start, index) =>
    marks.slice(start, ends[index]).filter(({ tag }) => AMOUNTS.has(tag)),
  );
};

/** "Week 1: 6 sprints, week 2: 8, week 3: 10" says once what the numbers count. */
export function countAsBefore(lines: readonly PlanLine[]): readonly PlanLine[] {
  let before: readonly Mark[] = [];
  return lines.map((line) => {
    // Cleared before this line's own parts are read, so a week line right below can still follow
    // them.
    if (line.role !== 'week') before = [];
    const counted = new Map<Mark, Mark>();
    for (const said of partAtWeeks(line)) {
      const [first] = before;
      const [number, ...others] = said;
      const isAlike =
        first &&
        number &&
        others.length === 0 &&
        ONLY_NUMBER.test(number.text) &&
        !before.some(({ tag }) => tag === number.tag);
      // A match leaves "before" untouched: after "6 rounds", both "8" and a later "10" are worded
      // from it, as "8 rounds" and "10 rounds".
      if (isAlike)
        counted.set(number, {
          ...number,
          tag: first.tag,
          text: inDigits(first.text).replace(/\d+/, number.text),
        });
      else if (number) before = said;
    }
    return counted.size > 0 ? { ...line, marks: line.marks.map((mark) => counted.get(mark) ?? mark) } : line;
  });
}
