import { clearLocalExerciseSequences } from '#/db/exercises/exerciseSequences';
import { clearLocalExerciseUserData } from '#/db/exercises/exerciseUserData';
import { clearLocalExercises } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { clearLocalProgramProgress } from '#/db/programs/programProgress';
import { clearLocalWorkoutPrograms } from '#/db/programs/workoutPrograms';
import { assertOwnRecords } from '#/db/sync/recordOwner';
import { startAnew } from '#/db/sync/startAnew';
import { clearLocalWorkouts } from '#/db/workouts/localWorkouts';
import {
  clearBootstrapRetryWindow,
  resetExerciseCacheBootstrapState,
} from '#/features/training/exercise-cache/seedRecord';
import { forgetOpenWorkout } from '#/features/training/active-workout/forgetOpenWorkout';
import { createOfflineProgramFixture, OFFLINE_PROGRAM_FIXTURE } from './offlineProgramFixture';

/** Empties the tables one after another: a failure leaves the later ones, and the next sync fills all of them again. */
const empty = (steps: readonly (() => Promise<unknown>)[]) =>
  startAnew(async () => {
    for (const step of steps) await step();
  });

/** The device then meets the app as a new one does, once it is started again. Nothing is fetched before that. */
export const resetCompletely = () =>
  empty([
    forgetOpenWorkout,
    resetExerciseCacheBootstrapState,
    clearLocalExercises,
    clearLocalWorkouts,
    clearLocalWorkoutPrograms,
    clearLocalProgramProgress,
    clearLocalExerciseUserData,
    clearLocalExerciseSequences,
  ]);

/** The catalogue comes back with its file, people's own exercises with the next sync. */
export const wipeCatalogue = () => empty([clearBootstrapRetryWindow, clearLocalExercises]);

export const wipeOfflineState = () =>
  empty([forgetOpenWorkout, clearLocalWorkouts, clearLocalWorkoutPrograms, clearLocalProgramProgress]);

/** Stores a made-up program as if the server had sent it, so that it is never sent. Returns what was stored, in words. */
export async function seedOfflineProgram(creatorProfileId: string): Promise<string> {
  await assertOwnRecords();
  const { program, workouts, progress } = createOfflineProgramFixture({ creatorProfileId, now: Date.now() });
  await optional.saveLocalWorkoutProgram(program, {
    isReferencedByActiveProgress: true,
    syncStatus: 'synced',
    updatedAt: program.updatedAt,
  });
  await Promise.all(workouts.map((workout) => optional.saveLocalWorkout(workout, { syncStatus: 'synced' })));
  await optional.saveLocalProgramProgress(progress, { syncStatus: 'synced' });
  return `Seeded ${OFFLINE_PROGRAM_FIXTURE.title} (${workouts.length} workouts).`;
}
