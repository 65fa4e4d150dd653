/*
 * Sends one line down the first branch that fits: entries for work said of each, content of the
 * open day or week, or a standing rule in now.rules.lines. The test for "same" looks at the last
 * item told, so lines have to come in their written order.
 */
import { AIMS } from '../../marks/tags.ts';
import { hasTag, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { readWork } from '../../work/readWork.ts';
import { findHead } from '../findHead.ts';
import type { PlanLine } from '../Told.ts';
import { addMore } from './addMore.ts';
import { tellContent } from './tellContent.ts';
import { CHANGES, OF_EACH, place, SETS, type Telling } from './Telling.ts';

/** What is said of all, or of the week or the day where it stands. */
export function tellRule(now: Telling, line: PlanLine, index: number) {
  const isOfEach = hasTag(line, 'exercise') && hasTag(line, ...AIMS) && !hasTag(line, 'step');
  // Weeks are functions compared by identity, so now.weeks must be the very one stored with the
  // heading. Headings and notes alone leave a week still empty.
  const isFirstOfWeek = () =>
    now.weeks !== undefined &&
    !line.isApart &&
    hasTag(line, ...CHANGES, ...SETS) &&
    !now.told.some((one) => one.weeks === now.weeks && one.is !== 'week' && one.is !== 'note');
  if (isOfEach && OF_EACH.test(line.text)) {
    // "Every day 20 push-ups"
    const entries = readWork(withoutTags(line, 'day', 'often', 'of'), now.reading, now.isExercise)
      .filter(({ exerciseName }) => exerciseName)
      .map((entry) => ({ ...entry, isOfEach: true }));
    now.told.push({ ...(!line.isApart && { weeks: now.weeks }), is: 'entries', entries });
  } else if ((now.day && now.told.at(-1)?.is === 'day' && hasTag(line, 'same')) || isFirstOfWeek())
    tellContent(now, line);
  else if (line.isApart) now.rules.lines.push(line);
  else {
    const isOfDayAlone = hasTag(line, 'step') && findHead(now.units, index) !== undefined;
    // "Sundays: long run. Start with 8 miles and add one each week."
    const isStart = isOfDayAlone && !now.last.some((entry) => hasTag(entry.line, ...AIMS));
    if (isStart && hasTag(line, 'time', 'distance')) addMore(now, onlyTags(line, 'time', 'distance'));
    // The 8 miles have gone to addMore, so the rule keeps the weekly mile; left in, they would be
    // said twice.
    const said = isStart ? withoutTags(line, 'time', 'distance') : line;
    now.rules.lines.push({ ...said, ...(isOfDayAlone && { role: 'day' }), ...place(now) });
  }
}
