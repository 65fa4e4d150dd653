import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { markExpectedActiveWorkoutSwap } from '#/features/training/active-workout/expectedSwap';
import type { optional } from '#/db/optional';

interface MirrorDependencies extends Partial<
  Pick<
    typeof optional,
    'saveLocalWorkout' | 'queryLocalWorkouts' | 'markLocalWorkoutSyncedDeleted' | 'markLocalWorkoutDeleted'
  >
> {
  onError?: (error: unknown) => void;
}

/** Writes a log that the server started to the device, where it becomes the only open one. */
export async function mirrorStartedWorkoutToLocalDb(
  log: Workout | null | undefined,
  dependencies: MirrorDependencies,
): Promise<void> {
  const workoutId = log?.workoutId?.trim();
  if (!log || !workoutId) return;
  markExpectedActiveWorkoutSwap(workoutId);
  const { saveLocalWorkout, queryLocalWorkouts, markLocalWorkoutSyncedDeleted, markLocalWorkoutDeleted } =
    dependencies;
  try {
    await need(saveLocalWorkout, 'saveLocalWorkout')(log, { syncStatus: 'synced', force: true });
    const activeLogs = await need(queryLocalWorkouts, 'queryLocalWorkouts')({ onlyActiveLog: true });
    const remove = need(
      markLocalWorkoutSyncedDeleted ?? markLocalWorkoutDeleted,
      'markLocalWorkoutSyncedDeleted or markLocalWorkoutDeleted',
    );
    for (const other of activeLogs) {
      const id = other.workoutId?.trim();
      if (id && id !== workoutId) await remove(id);
    }
  } catch (error) {
    dependencies.onError?.(error);
    throw error;
  }
}

function need<Dependency>(dependency: Dependency | undefined, name: string): Dependency {
  if (!dependency) throw new Error(`Cannot mirror started workout to local DB: ${name} is unavailable`);
  return dependency;
}
