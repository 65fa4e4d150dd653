import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { exerciseCodeOf } from '@corvanta/shared/src/workout/workoutDataTypes';
import { orderEntries } from '@corvanta/shared/src/workout/workoutEntries';
import { setsOf } from './addMissingExercises.ts';

const QUARTER_MS = 15 * 60 * 1000;
const DAY_MS = 24 * 60 * 60 * 1000;
/** How far the clocks of two places can be apart. */
const MOST_MS = 26 * 60 * 60 * 1000;

/**
 * The workouts that are stored already with another start: the files of some apps name no time zone, and the phone was in
 * another one by the first import. Each stored one counts for one, the nearest.
 */
export function findShifted(sent: readonly Workout[], stored: readonly Workout[]): Set<Workout> {
  const byContent = Map.groupBy(stored, contentOf);
  const pairs = sent.flatMap((workout) =>
    (byContent.get(contentOf(workout)) ?? []).flatMap((known) => {
      const apart = Math.abs(startOf(workout) - startOf(known));
      // After exactly a day, it is the next day's.
      const isShifted = apart <= MOST_MS && apart % QUARTER_MS === 0 && apart !== DAY_MS;
      return isShifted ? { workout, known, apart } : [];
    }),
  );
  const taken = new Set<Workout>();
  const shifted = new Set<Workout>();
  for (const { workout, known } of pairs.toSorted((a, b) => a.apart - b.apart)) {
    if (taken.has(known) || shifted.has(workout)) continue;
    taken.add(known);
    shifted.add(workout);
  }
  return shifted;
}

const startOf = ({ workoutLogStartedAt }: Workout) => Date.parse(workoutLogStartedAt ?? '');

const contentOf = ({ workoutTitle, workoutData = [] }: Workout) =>
  JSON.stringify([
    workoutTitle ?? '',
    ...orderEntries(workoutData).map((entry) => [exerciseCodeOf(entry), setsOf(entry)]),
  ]);
