import type { Workout } from '@corvanta/shared/src/workout/Workout';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

let justFinished: Workout | null = null;

/** Shows what a workout came to. It is passed on as it was closed, so that nobody waits for the database. */
export function openCompletedWorkout(navigation: RootStackNavigation, finished: Workout) {
  if (!finished.workoutId) return;
  justFinished = finished;
  navigation.navigate('CompletedWorkout', { workoutId: finished.workoutId });
}

/** The workout that was finished last since the app started, if it is this one. */
export const getJustFinished = (workoutId: string) =>
  justFinished?.workoutId === workoutId ? justFinished : null;
