/*
 * Turns days that only name a race into runs, and then notes the goal of the plan at its races. A
 * first pass replaces day.entries with what readWork makes of a short made-up line, whose length
 * comes from the day or else from a title. The second pass comes after it so that the runs just
 * written can get the goal too. Both change the given weeks in place.
 */
import { GOAL } from '../../marks/noteGoals.ts';
import { raceOf } from '../../names/nameExercise.ts';
import { isEmpty, joinNotes } from '../../work/entries.ts';
import { readWork } from '../../work/readWork.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import type { PlanWeek } from '../PlanDay.ts';
import { isRace, isRun } from './runKinds.ts';

const RACE =
  /(?<!\p{L})(?:race(?:\s+day)?(?!\s+\p{L})|(?:half[\s-]?)?marathon|carrera(?!\s+\p{L})|(?:la\s+media|the\s+half)(?=\W*$)|marat[oó]n|parkrun)(?!\p{L})/iu;

/** "Sundays: 6, 8, 10 km" */
const LISTED = /\d\s*,\s*\d/;

/** "Well done on the 10k!" */
const DONE = /(?<!\p{L})(?:well\s+done|congrat\p{L}*|enhorabuena|felicidades)(?!\p{L})/iu;

/** "Under 50 min" */
export const readGoal = (text: string): string | undefined =>
  /\d\s*km?(?!\p{L})|marat|carrera|race/iu.test(text) ? GOAL.exec(text)?.[0] : undefined;

/** "Sunday: race" is a run of the length that the race has, or the plan is called by: "4 weeks to your 10K". */
export function runRaces(
  weeks: readonly PlanWeek[],
  titles: readonly string[],
  reading: Reading,
  isExercise: IsExercise,
) {
  for (const day of weeks.flatMap(({ days }) => days)) {
    const { title } = day.head;
    const [only] = day.entries;
    // A single entry counts only while its sets are all empty, so a session with amounts isn't
    // overwritten. The title decides only for a day without entries.
    const isRace = only
      ? day.entries.length === 1 && only.exerciseData?.every(isEmpty) && RACE.test(only.exerciseNotes ?? '')
      : RACE.test(title);
    const called = only?.exerciseNotes ?? title;
    const way = [called, ...titles.filter((text) => !DONE.test(text) && !LISTED.test(text))].flatMap(
      (text) => raceOf(text) ?? [],
    )[0];
    // A day without entries becomes a run even when no length is known, but an entry then stays as
    // it is.
    if (!isRace || (only && !way)) continue;
    const text = way ? `run ${way} km` : 'run';
    const [entry] = readWork(
      {
        text,
        marks: [
          { tag: 'exercise', text: 'run', start: 0, end: 3 },
          ...(way ? [{ tag: 'distance' as const, text: `${way} km`, start: 4, end: text.length }] : []),
        ],
      },
      reading,
      isExercise,
    );
    if (entry) day.entries = [{ ...entry, exerciseNotes: called, writtenAs: only?.writtenAs ?? title }];
  }
  const [goal] = titles.flatMap((text) => readGoal(text) ?? []);
  // Putting "race" before the notes gets them past the first test in readGoal, so a race that
  // tells its own goal keeps just that.
  for (const day of goal ? weeks.flatMap(({ days }) => days) : [])
    day.entries = day.entries.map((entry) =>
      isRun(entry) && isRace(entry, day) && !readGoal(`race ${entry.exerciseNotes}`)
        ? { ...entry, exerciseNotes: joinNotes(entry.exerciseNotes, goal) }
        : entry,
    );
}
