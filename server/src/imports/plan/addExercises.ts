import { listTexts, withoutTags } from '../marks/MarkedLine.ts';
import { isCalled } from '../names/isCalled.ts';
import { toUsualName } from '../names/usualNames.ts';
import { isRun } from '../values/measures.ts';
import { readWork } from '../work/readWork.ts';
import type { PlanDay } from './PlanDay.ts';
import type { Context } from './tellSets.ts';
import type { PlanLine } from './Told.ts';

const ADDS =
  /^\W*(?:and\s+|y\s+)?(?:also\s+)?(?:add|include|plus|a[nñ]ad\p{L}*|suma\p{L}*|mete\p{L}*)(?:\s+(?:in|an?|some|the|una?|el|la))*\W*$/iu;
/** "To the gym days" */
const TO_DAYS = /^\W*(?:to|on|a|en)\s/iu;
const SOME = /^(?:some|an?|the|una?|unas|unos|el|la)\s+/iu;

/** "Week 3: add a plank, 3 sets" brings what no day has to those on which somebody lifts. Tells whether it does. */
export function addExercises(line: PlanLine, days: readonly PlanDay[], context: Context): boolean {
  const names = listTexts(line, 'exercise');
  const isKnown = names.some((name) => {
    const called = name.replace(SOME, '');
    return days.some(({ entries }) =>
      entries.some(({ exerciseName }) => isCalled(exerciseName ?? '', toUsualName(called) ?? called)),
    );
  });
  const isMore = listTexts(line, 'note').some((note) => !TO_DAYS.test(note));
  if (names.length === 0 || isKnown || isMore || !ADDS.test(listTexts(line, 'step').join(' '))) return false;
  const said = withoutTags(line, 'step', 'note', 'of', 'same', 'title', 'day', 'week', 'often');
  const marks = said.marks.map((mark) =>
    mark.tag === 'exercise' ? { ...mark, text: mark.text.replace(SOME, '') } : mark,
  );
  const added = readWork({ ...said, marks }, context.reading, context.isExercise);
  for (const day of listLifted(days)) day.entries.push(...structuredClone(added));
  return added.length > 0;
}

/** What comes to a plan comes to its gym days, and not to a few stretches or a run. */
export function listLifted(days: readonly PlanDay[]): readonly PlanDay[] {
  const lifted = days.filter(({ entries }) => entries.some((entry) => !isRun(entry) && sets(entry) > 1));
  return lifted.length > 0 ? lifted : days;
}

const sets = ({ exerciseData }: PlanDay['entries'][number]) => exerciseData?.length ?? 0;
