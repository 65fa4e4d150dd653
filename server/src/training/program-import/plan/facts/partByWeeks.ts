/*
 * Parts a line that gives several weeks their own values into one line for each week. The weeks
 * are counted from 1 if the line says how long it goes on, and come from now.weeks otherwise.
 * Either slashes between sets or a series of numbers within one load or effort can part it. The
 * caller gets the first week's line at once and a function that passes the other weeks to
 * tellChange; a line that isn't parted comes back whole, with a function that does nothing.
 */
import { listTexts, onlyTags } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readOften } from '../../values/readOften.ts';
import type { PlanLine } from '../Fact.ts';
import type { Now } from './Now.ts';
import { tellChange } from './tellSaid.ts';

const LONGEST = 52;
/** "70/75%" and "RPE 7 → 8" */
const SERIES = /\d+(?:[.,]\d+)?\s*%?(?:\s*(?:\/|→|->)\s*\d+(?:[.,]\d+)?\s*%?)+/u;

const LEAST_WEEKS = 3;
/** "24/16 kg" is for two people, and shares and "80/85/90 kg" are for weeks. */
function listSeries({ tag, text }: Mark): string[] {
  const isOfWeeks = /%|→|->/.test(text) || listNumbers(text).length >= LEAST_WEEKS;
  const [series = ''] = (tag === 'load' || tag === 'effort') && isOfWeeks ? (SERIES.exec(text) ?? []) : [];
  // One sign at the end counts for each number: "70/75%" gives "70%" and "75%".
  const unit = series.includes('%') ? '%' : '';
  return listNumbers(series).map((number) => text.replace(series, `${number}${unit}`));
}

/** "1x5 / 1x4 over two weeks": how many of these stand ahead of a mark. */
const placeOf = ({ text, marks }: PlanLine, mark: Mark): number =>
  marks.filter(
    ({ start }, index) => start <= mark.start && /^\s*\/\s*$/.test(text.slice(marks[index - 1]?.end, start)),
  ).length;

/** "Weeks 1-2: squat 1x6 @ 70/75%" and "1x5 / 1x4 over two weeks" tell each week its own. */
export function partByWeeks(now: Now, line: PlanLine): { first: PlanLine; tellOthers: () => void } {
  const [length] = listTexts(line, 'often').flatMap(
    (text) => readOften(text, now.context.reading).length ?? [],
  );
  const weeks = length ? Array.from({ length }, (_none, index) => index + 1) : (now.weeks?.(LONGEST) ?? []);
  const own = line.marks.filter(({ tag }) => SETS.includes(tag));
  // Each week needs a set of its own: in "1x5 / 1x4" these stand at 0 and 1, enough for two weeks
  // but not for three.
  const areParted =
    length !== undefined && weeks.every((_week, index) => own.some((mark) => placeOf(line, mark) === index));
  // A series with more or fewer numbers than weeks stays whole in each of them.
  const isSeries = (mark: Mark) => listSeries(mark).length === weeks.length;
  const isTold = ['work', 'more', 'day'].includes(line.role) && weeks.length > 1;
  if (!isTold || !(areParted || line.marks.some(isSeries))) return { first: line, tellOthers: () => {} };
  const toWeek = (index: number): PlanLine => ({
    ...line,
    marks: line.marks
      .filter((mark) => !areParted || !own.includes(mark) || placeOf(line, mark) === index)
      .map((mark) => (isSeries(mark) ? { ...mark, text: listSeries(mark)[index] ?? mark.text } : mark)),
  });
  const tellOthers = () => {
    // Read when the caller runs this, not when the line is parted, so what now.last holds by then
    // counts.
    const of = line.role === 'more' ? now.last.map(({ called }) => called) : undefined;
    for (const [index, week] of weeks.entries())
      if (index > 0)
        tellChange(
          now,
          onlyTags(toWeek(index), 'exercise', 'load', 'effort', ...SETS),
          { weeks: () => [week], head: now.head },
          line,
          of && { of },
        );
  };
  return { first: toWeek(0), tellOthers };
}
