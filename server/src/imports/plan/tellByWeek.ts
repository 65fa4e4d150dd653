/*
 * Splits a line that gives one exercise different sets in different weeks into the exercise itself
 * and one `sets` record per week. Lines with week marks go through `tellLiftByWeek`, and lines
 * that `partByWeek` can cut go through `tellOverWeeks`. Both push onto `now.told` and tie the sets
 * to their exercise by the line text in `of`, which is why `now.last` is read after `addWork`.
 */
import { AIMS } from '../marks/tags.ts';
import { cutLine, hasTag, listTexts, onlyTags, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { isAim } from '../work/partWork.ts';
import { readWeeks } from './heads.ts';
import { writeLine } from './partByWeek.ts';
import { partByWeek } from './partHeads.ts';
import type { PlanEntry, PlanLine } from './Told.ts';
import { openDay } from './openDay.ts';
import { addWork } from './tellWork.ts';
import type { Telling } from './Telling.ts';

/** "Squat 3x15 (wk 1), 3x12 (wk 2)" as "squat wk 1 3x15, wk 2 3x12" */
function leadWithWeeks(line: PlanLine): PlanLine {
  const isWeek = ({ tag }: Mark) => tag === 'week';
  const start = line.marks.findIndex(({ tag }) => tag === 'exercise') + 1;
  const first = line.marks.findIndex(isWeek);
  // Marks are reordered when an aim stands between the exercise and the first week and a week
  // closes the line. Otherwise the line comes back as it was.
  if (!line.marks.slice(start, first).some(isAim) || line.marks.findLastIndex(isWeek) < line.marks.length - 1)
    return line;
  const led: Mark[] = line.marks.slice(0, start);
  // With the marks exercise, aim, week, aim, week, `from` starts at 1. The week at 2 is pushed
  // before mark 1, then `from` is 3 and the week at 4 is pushed before mark 3.
  let from = start;
  for (const [index, mark] of line.marks.entries())
    if (isWeek(mark)) {
      led.push(mark, ...line.marks.slice(from, index));
      from = index + 1;
    }
  return writeLine(
    line,
    led.map(({ tag, text }) => [tag, text]),
  );
}

export function tellLiftByWeek(now: Telling, written: PlanLine) {
  const line = leadWithWeeks(written);
  const heads = line.marks.filter(({ tag }) => tag === 'week');
  const lift = cutLine(line, 0, heads[0]?.start);
  if (hasTag(lift, 'day')) openDay(now, onlyTags(lift, 'day'));
  const [name = ''] = listTexts(line, 'exercise');
  const isNamed = (entry: PlanEntry) =>
    listTexts(entry.line, 'exercise').some((text) => text.toLowerCase() === name.toLowerCase());
  // "Intervals: week 1 4x400 m, week 2 6x400 m" may stand below all days.
  const known = now.told
    .flatMap((one) => (one.is === 'entries' ? one.entries : []))
    .find((entry) => isNamed(entry) && (line.role === 'more' || !hasTag(entry.line, ...AIMS)));
  if (!known) addWork(now, lift);
  // Sets for an exercise that was told before point to that entry alone and carry no day. A new
  // one takes the current day and points to what `addWork` left in `now.last`.
  const of = known ? [known.line.text] : now.last.map((entry) => entry.line.text);
  for (const [index, { start, text }] of heads.entries())
    now.told.push({
      weeks: readWeeks(text, index),
      day: known ? undefined : now.day,
      is: 'sets',
      line: noteExercises(withoutTags(cutLine(line, start, heads[index + 1]?.start), 'week')),
      of,
    });
  now.open = [];
}

/** "Week 10: race" is still the long run. */
const noteExercises = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) => (mark.tag === 'exercise' ? { ...mark, tag: 'note' } : mark)),
});

export function tellOverWeeks(now: Telling, line: PlanLine) {
  const [lift = line, ...each] = partByWeek(line);
  addWork(now, lift);
  const of = now.last.map((entry) => entry.line.text);
  // The place in the list is the week: the first piece behind the lift is week 1, the second week
  // 2.
  for (const [index, own] of each.entries())
    now.told.push({ weeks: () => [index + 1], day: now.day, is: 'sets', line: own, of });
}
