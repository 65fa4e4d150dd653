import type { Translate } from '../../localization/phrase.ts';
import { withLoadsWritten } from '../progression/chosenLoads.ts';
import type { Workout } from '../workout/Workout.ts';
import type { CanonicalProgram } from './CanonicalProgram.ts';
import { describeSingleWorkout, nameSingleWorkout } from './nameSingleWorkout.ts';
import { toEntries } from './toEntries.ts';

/** The first training day of a finished import as a workout of its own. */
export function toSingleWorkout(
  program: CanonicalProgram,
  { workoutId, now, t }: { workoutId: string; now: string; t: Translate },
): Workout {
  const day = program.programWeeks
    .flatMap((week) => week.workoutProgramDays ?? [])
    .find(({ workoutData }) => workoutData?.length);
  const entries = (day?.workoutData ?? []).map((entry) => ({
    ...entry,
    // What a plan says of its weights from week to week is nothing for one workout.
    additionalData: entry.workoutDataType === 'ExerciseList' ? entry.additionalData : null,
  }));
  return {
    workoutId,
    workoutType: 'Template',
    workoutTitle: nameSingleWorkout(program, day, t),
    workoutDescription: describeSingleWorkout(program, day),
    workoutData: toEntries(entries).map((entry) => withLoadsWritten(entry, Date.parse(now))),
    createdAt: now,
    updatedAt: now,
  };
}
