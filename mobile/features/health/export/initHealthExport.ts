import { isRecoveryWorkoutData } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { healthExport } from './healthExport';
import { onWorkoutEnded } from '#/shell/requests/workoutEnded';
import { exportRecoveryToHealth } from './exportRecoveryToHealth';
import { writeActivityToHealth } from './writeActivityToHealth';
import { writeWorkoutToHealth } from './writeWorkoutToHealth';

/** Hands what the person finishes to the phone's health platform. */
export function initHealthExport() {
  healthExport.fill({ writeActivityToHealth });
  onWorkoutEnded(async ({ how, workout }) => {
    if (how !== 'finished') return;
    const { workoutId, workoutData = [], workoutLogStartedAt, workoutLogEndedAt } = workout;
    // An hour in the sauna is no strength training.
    if (getNetExerciseCount(workoutData) > 0 || !workoutData.some(isRecoveryWorkoutData)) {
      await writeWorkoutToHealth(workout);
    }
    if (!workoutLogStartedAt || !workoutLogEndedAt) return;
    const log = { startedAt: workoutLogStartedAt, endedAt: workoutLogEndedAt };
    await exportRecoveryToHealth(workoutId, workoutData, log);
  });
}
