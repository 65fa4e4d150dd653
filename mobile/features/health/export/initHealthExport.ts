import { healthExport } from '#/features/activity/recordings/healthExport';
import { onWorkoutEnded } from '#/features/training/active-workout/workoutEnded';
import { writeActivityToHealth } from './writeActivityToHealth';
import { writeWorkoutToHealth } from './writeWorkoutToHealth';

/** Hands what the person finishes to the phone's health platform. */
export function initHealthExport() {
  healthExport.fill({ writeActivityToHealth });
  onWorkoutEnded(async ({ how, workout }) => {
    if (how === 'finished') await writeWorkoutToHealth(workout);
  });
}
