import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getExerciseListAdditionalData } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { optional } from '#/db/optional';

export type DeviceStartBlocker =
  | 'no-local-db'
  | 'no-exercises-on-device'
  | 'exercise-list-needs-server'
  | 'program-not-running'
  | 'program-progress-unreadable';

/** Why the device can't start this workout by itself, or null if it can. */
export async function deviceStartBlocker(template: Workout): Promise<DeviceStartBlocker | null> {
  if (!optional.saveLocalWorkout) return 'no-local-db';
  if (!template.workoutData?.length) return 'no-exercises-on-device';
  if (template.workoutData.some(needsListOptions)) return 'exercise-list-needs-server';
  const programId = template.workoutProgramId?.trim();
  if (!programId) return null;
  try {
    const progress = await optional.queryLocalProgramProgress();
    const isRunning = progress.some((one) => one.workoutProgramId === programId && !one.programEndDate);
    return isRunning ? null : 'program-not-running';
  } catch {
    return 'program-progress-unreadable';
  }
}

/** Whether the entry is an imported choice whose exercises only the server knows. */
function needsListOptions(entry: WorkoutDataEntry): boolean {
  const list = getExerciseListAdditionalData(entry);
  return Boolean(
    list?.isImportedExerciseList && list.exerciseListId && list.exerciseListOptions.length === 0,
  );
}
